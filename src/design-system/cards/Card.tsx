import type { StyleProp, ViewStyle } from 'react-native';

import { CLIPPED } from '@/platform/browser/clipped';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';

import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '../text/layout';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { cardStyles } from './cardStyles';

export type CardProps = Omit<DebouncedPressableProps, 'style'> & {
  /** Edge to edge, except on tablets in landscape. */
  isResponsive?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function Card({ onPress, opacityEffect = true, isResponsive = true, style, children, ...rest }: CardProps) {
  const styles = getStyles(useCustomTheme());
  const isTabletLandscape = useIsTabletLandscape();
  return (
    <DebouncedPressable
      accessible={false}
      disabled={!onPress}
      onPress={onPress}
      opacityEffect={false}
      pressedStyle={opacityEffect && styles.pressed}
      style={[
        styles.card,
        cardStyles.defaultCardPadding,
        cardStyles.defaultCardSpacing,
        isResponsive && !isTabletLandscape && styles.edgeToEdge,
        style,
      ]}
      {...rest}
    >
      {children}
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  card: {
    alignSelf: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexDirection: 'column',
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
    overflow: CLIPPED,
    width: '100%',
  },
  edgeToEdge: { borderLeftWidth: 0, borderRadius: 0, borderRightWidth: 0 },
  pressed: { backgroundColor: colors.gray[200] },
}));
