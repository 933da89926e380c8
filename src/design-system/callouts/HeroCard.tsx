import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Card } from '../cards/Card';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type HeroCardProps = {
  title: string;
  message: string;
  buttons?: ReactNode;
  isResponsive?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function HeroCard({ title, message, buttons, isResponsive, style }: HeroCardProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <Card isResponsive={isResponsive} style={[styles.card, style]}>
      <Text color={theme.colors.gray[700]} style={styles.title} variant="titleSmall">
        {title}
      </Text>
      <Text color={theme.colors.gray[500]} style={styles.message}>
        {message}
      </Text>
      {buttons}
    </Card>
  );
}

const getStyles = themed(({ spacing }) => ({
  card: { gap: 0, padding: spacing.large },
  title: { marginBottom: spacing.base },
  message: { marginBottom: spacing.large },
}));
