import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';
import { useIntl } from 'react-intl';
import { Divider } from 'react-native-paper';

import { defineMessages } from '@/utils/defineMessages';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { cardStyles } from './cardStyles';

const messages = defineMessages({ optional: { id: 'InWqysQt', defaultMessage: 'Optional' } });

type CardTitleProps = {
  title?: string;
  /** Rendered after the title, within the same heading. */
  children?: ReactNode;
  subtitle?: string;
  hasOptionalText?: boolean;
  icon?: string;
  withBottomBorder?: boolean;
  style?: StyleProp<TextStyle>;
};

export function CardTitle({
  title,
  children,
  subtitle,
  hasOptionalText = false,
  icon,
  withBottomBorder = false,
  style,
}: CardTitleProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const optional = ` (${formatMessage(messages.optional)})`;
  return (
    <>
      <View style={!withBottomBorder && styles.block}>
        <View style={styles.row}>
          <Text
            accessibilityRole="header"
            color={theme.colors.gray[900]}
            style={[styles.title, style]}
            variant="headlineMedium"
          >
            {title}
            {children}
            {hasOptionalText && (
              <Text color={theme.colors.gray[700]} variant="headlineMedium">
                {optional}
              </Text>
            )}
          </Text>
          {icon && <QuorvelIcon name={icon} size={16} style={styles.icon} />}
        </View>
        {!!subtitle && (
          <Text color={theme.colors.gray[500]} style={styles.subtitle} variant="bodySmall">
            {subtitle}
          </Text>
        )}
      </View>
      {withBottomBorder && <Divider style={styles.divider} />}
    </>
  );
}

const getStyles = themed(({ spacing }) => ({
  block: { marginBottom: spacing.base },
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller },
  title: { flexShrink: 1 },
  icon: { marginTop: spacing.smallest },
  subtitle: { marginTop: spacing.smaller },
  // Extends to the card's edges.
  divider: { marginHorizontal: -cardStyles.defaultCardPadding.padding, marginTop: 10 },
}));
