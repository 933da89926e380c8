import { FormattedMessage } from 'react-intl';
import type { StyleProp, ViewStyle } from 'react-native';

import { Badge } from '@/design-system/avatars/Badge';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ consumed: { id: 'hXTHFlcq', defaultMessage: 'Consumed' } });

export function ConsumedBadge({ style }: { style?: StyleProp<ViewStyle> }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { onPrimary } = theme.colors;
  return (
    <Badge style={[styles.badge, style]}>
      <QuorvelIcon color={onPrimary} name="CheckCircle" size={14} />
      <Text color={onPrimary} maxFontSizeMultiplier={1} style={styles.text} variant="bodyXS" weight="medium">
        <FormattedMessage {...messages.consumed} />
      </Text>
    </Badge>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  badge: { backgroundColor: colors.primary, borderRadius: roundness },
  text: { marginLeft: spacing.smaller },
}));
