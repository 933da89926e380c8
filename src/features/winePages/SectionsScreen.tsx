import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getIsTabletDevice } from '@/platform/deviceType';

/** Scrolls the sections of a screen: edge to edge on a phone, as a column of cards on a tablet. */
export const SectionsScreen = ({ children }: { children: ReactNode }) => (
  <ScrollView contentContainerStyle={[containerStyles.scrollContentContainer, getStyles(useCustomTheme()).content]}>
    {children}
  </ScrollView>
);

const getStyles = themed(({ spacing }) => ({
  content: { paddingBottom: spacing.larger, paddingTop: getIsTabletDevice() ? spacing.large : 0 },
}));
