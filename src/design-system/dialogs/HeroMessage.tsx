import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type HeroMessageProps = {
  title?: string;
  message?: string;
  icon?: ReactNode;
  buttons?: ReactNode;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export function HeroMessage({ title, message, icon, buttons, style, titleStyle, textStyle }: HeroMessageProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={[styles.block, style]}>
      {icon}
      {!!title && (
        <Text accessibilityRole="header" style={[styles.title, titleStyle]} variant="headlineMedium">
          {title}
        </Text>
      )}
      {!!message && (
        <Text color={theme.colors.gray[700]} style={[styles.message, textStyle]} variant="bodyMedium">
          {message}
        </Text>
      )}
      {buttons}
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  block: { alignItems: 'center', backgroundColor: colors.gray[50], paddingHorizontal: spacing.extraLarge },
  title: { marginBottom: spacing.large, marginTop: spacing.base, textAlign: 'center' },
  message: { marginBottom: spacing.larger, textAlign: 'center' },
}));
