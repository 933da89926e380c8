import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { Callout } from '@/design-system/callouts/Callout';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { forceLeftToRight } from '@/localisation/forceLeftToRight';
import { LINE_HEIGHT_REDUCTION } from '@/platform/lineHeight';
import { defineMessages } from '@/utils/defineMessages';

import { EditLink } from '../EditLink';
import { SectionHeading } from '../SectionHeading';
import { readCurrency, type ValueItem } from './valueItems';

const messages = defineMessages({
  empty: {
    defaultMessage:
      'Personal valuations can be entered for any wine, including individually entered values per bottle size.',
    id: 'P4pbTncx',
  },
});

const NO_VALUE = '--';

type ValueLineProps = Pick<ValueItem, 'size' | 'currency'> & { value?: number | string; isLast: boolean };

function ValueLine({ size, value, currency, isLast }: ValueLineProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatNumber } = useIntl();
  const getAmount = (amount: number) =>
    forceLeftToRight(
      formatNumber(amount, {
        style: 'currency',
        currency: readCurrency(currency),
        minimumFractionDigits: 2,
        maximumFractionDigits: 2,
      }),
    );
  return (
    <View style={[styles.line, !isLast && styles.rule]}>
      <Text color={theme.colors.gray[500]} variant="bodyMedium">
        {size}
      </Text>
      <Text variant="bodyMedium" weight="bold">
        {typeof value === 'number' && value ? getAmount(value) : value || NO_VALUE}
      </Text>
    </View>
  );
}

type ValueSectionCardProps = {
  title: string;
  subtitle: string;
  iconName: string;
  values: readonly ValueItem[];
  emptyStateText?: string;
  actionLabel?: string;
  onActionPress?: () => void;
  infoLabel?: string;
  onInfoPress?: () => void;
};

export function ValueSectionCard({
  title,
  subtitle,
  iconName,
  values,
  emptyStateText,
  actionLabel,
  onActionPress,
  infoLabel,
  onInfoPress,
}: ValueSectionCardProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  return (
    <ScreenSection style={styles.section}>
      <SectionHeading description={subtitle} icon={iconName} isLarge title={title} />
      {values.length ? (
        <View>
          {values.map(({ size, value, currency }, index) => (
            <ValueLine key={size} currency={currency} isLast={index === values.length - 1} size={size} value={value} />
          ))}
        </View>
      ) : (
        <Text color={theme.colors.gray[700]} style={styles.empty} variant="bodyMedium">
          {emptyStateText ?? formatMessage(messages.empty)}
        </Text>
      )}
      {actionLabel && onActionPress && <EditLink label={actionLabel} onPress={onActionPress} />}
      {infoLabel && onInfoPress && (
        <Callout fontWeight="regular" icon={null} iconSize={16} onPress={onInfoPress} variant="muted">
          {infoLabel}
        </Callout>
      )}
    </ScreenSection>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  section: { gap: spacing.large },
  line: { gap: spacing.smaller, paddingVertical: spacing.baseAndAHalf },
  rule: { borderBottomColor: colors.gray[200], borderBottomWidth: spacing.hairline },
  empty: { lineHeight: 24 - LINE_HEIGHT_REDUCTION },
}));
