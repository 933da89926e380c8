import { View } from 'react-native';

import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type CardListItemProps = { label?: string; value?: string | number | null; withTopBorder?: boolean };

/** A labelled value in a card. Renders nothing if the value is empty or 0. */
export function CardListItem({ label, value, withTopBorder = false }: CardListItemProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  if (!value) return null;
  return (
    <View style={[styles.item, withTopBorder && styles.topBorder]}>
      <Text color={theme.colors.gray[500]} variant="bodySmall" weight="medium">
        {label}
      </Text>
      <Text color={theme.colors.gray[900]}>{value}</Text>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  item: { gap: spacing.smaller, justifyContent: 'flex-start', paddingVertical: 14 },
  topBorder: { borderTopColor: colors.gray[100], borderTopWidth: spacing.hairline },
}));
