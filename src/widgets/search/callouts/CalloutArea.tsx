import type { ReactNode } from 'react';
import { View } from 'react-native';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

/** Places callouts above the search results, aligned with the content of the cards. */
export const CalloutArea = ({ children }: { children: ReactNode }) => (
  <View style={getStyles(useCustomTheme()).area}>{children}</View>
);

const getStyles = themed(({ spacing }) => ({
  area: {
    alignSelf: 'center',
    gap: spacing.base,
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH + 2 * spacing.large,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.base,
    width: '100%',
  },
}));
