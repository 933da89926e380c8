import type { ReactNode } from 'react';
import { Keyboard, View, type AccessibilityValue, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';

import { BackButton } from '../pressables/BackButton';
import { IconButton } from '../pressables/IconButton';
import { KeyboardDismiss } from '../keyboard/KeyboardDismiss';
import { Text, type TextProps } from '../text/Text';
import { useTitleLines } from '../text/useTitleLines';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type BottomSheetScreenHeaderProps = Pick<ViewProps, 'onLayout'> & {
  title?: string;
  titleChildren?: ReactNode;
  titleVariant?: TextProps['variant'];
  titleStyle?: TextProps['style'];
  maxFontSizeMultiplier?: number;
  accessibilityValue?: AccessibilityValue;
  showBackButton?: boolean;
  onPressBack?: () => void;
  backButtonStyle?: StyleProp<ViewStyle>;
  analyticsMeta?: AnalyticsMeta;
  /** Shows a close button that runs it. */
  onPressClose?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function BottomSheetScreenHeader({
  title,
  titleChildren,
  titleVariant = 'headlineMedium',
  titleStyle,
  maxFontSizeMultiplier,
  accessibilityValue,
  showBackButton = false,
  onPressBack,
  backButtonStyle,
  analyticsMeta,
  onPressClose,
  style,
  onLayout,
}: BottomSheetScreenHeaderProps) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  return (
    <KeyboardDismiss onLayout={onLayout}>
      <View accessible={false} style={[styles.header, style]}>
        {showBackButton && <BackButton analyticsMeta={analyticsMeta} onPress={onPressBack} style={backButtonStyle} />}
        <View style={styles.titleArea}>
          <Text
            {...(maxFontSizeMultiplier === undefined ? {} : { maxFontSizeMultiplier })}
            accessibilityRole={title ? 'header' : undefined}
            accessibilityValue={accessibilityValue}
            color={colors.gray[900]}
            ellipsizeMode="tail"
            numberOfLines={useTitleLines()}
            style={[styles.title, titleStyle]}
            variant={titleVariant}
          >
            {title}
          </Text>
          {titleChildren}
        </View>
        {onPressClose && (
          <IconButton
            accessibilityLabel={ACCESSIBILITY_LABELS.CLOSE}
            color={colors.gray[900]}
            isTrailing
            name="X"
            onPress={() => {
              // On small phones it would cover the buttons of a dialog that asks first.
              Keyboard.dismiss();
              onPressClose();
            }}
            size={24}
          />
        )}
      </View>
    </KeyboardDismiss>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  header: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderBottomColor: colors.outline,
    borderBottomWidth: spacing.hairline,
    flexDirection: 'row',
    justifyContent: 'space-between',
    // Same height with and without buttons.
    minHeight: 53,
    paddingBottom: spacing.base,
    paddingHorizontal: spacing.large,
  },
  titleArea: { alignItems: 'baseline', flex: 1, flexDirection: 'row' },
  title: { flexShrink: 1 },
}));
