import { View, type ViewProps } from 'react-native';

import { getIsTabletDevice } from '@/platform/deviceType';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';

import { cardStyles } from '../cards/cardStyles';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '../text/layout';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type ScreenSectionProps = ViewProps & { isFirst?: boolean; isLast?: boolean };

/** Groups the inputs of a form: edge to edge, or as a card on tablets in landscape. */
export function ScreenSection({ isFirst = false, isLast = false, style, ...rest }: ScreenSectionProps) {
  const styles = getStyles(useCustomTheme());
  const isTabletLandscape = useIsTabletLandscape();
  return (
    <View
      {...rest}
      style={[
        styles.section,
        isTabletLandscape && styles.card,
        cardStyles.defaultCardPadding,
        cardStyles.defaultCardSpacing,
        isFirst && !isTabletLandscape && styles.noTopRule,
        isLast && !getIsTabletDevice() && styles.noBottomRule,
        style,
      ]}
    />
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  section: {
    backgroundColor: colors.surface,
    borderBottomWidth: spacing.hairline,
    borderColor: colors.border,
    borderTopWidth: spacing.hairline,
    flexDirection: 'column',
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
    overflow: 'hidden',
    width: '100%',
  },
  card: { borderLeftWidth: spacing.hairline, borderRadius: roundness, borderRightWidth: spacing.hairline },
  noTopRule: { borderTopWidth: 0 },
  noBottomRule: { borderBottomWidth: 0 },
}));
