import { FormattedMessage } from 'react-intl';
import { View } from 'react-native';

import type { Wine } from '@/api/records/wine';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { FramedIcon } from './FramedIcon';
import { useCommunityHoldingsCard } from './useCommunityHoldingsCard';

const messages = defineMessages({
  percentage: { defaultMessage: '{percentage, number, ::percent}', id: 'vu9NxBR4' },
  count: { defaultMessage: '{count, number}', id: 'IAeOwOiS' },
});

/** Not translated. */
const TITLE = 'Community Holdings';

type HoldingTypeProps = {
  icon: string;
  label: string;
  /** 0.45 for 45 % */
  percentage: number;
  count: number;
};

function HoldingType({ icon, label, percentage, count }: HoldingTypeProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={styles.line}>
      <FramedIcon name={icon} />
      <View style={styles.texts}>
        <Text color={theme.colors.gray[500]} variant="bodySmall">
          {label}
        </Text>
        <View style={styles.numbers}>
          <Text variant="button">
            <FormattedMessage {...messages.percentage} values={{ percentage }} />
          </Text>
          <Text>
            <FormattedMessage {...messages.count} values={{ count }} />
          </Text>
        </View>
      </View>
    </View>
  );
}

export function CommunityHoldingsCard({ wine }: { wine: Wine }) {
  const styles = getStyles(useCustomTheme());
  const lines = useCommunityHoldingsCard({ wine });
  return (
    <Card>
      <CardTitle title={TITLE} />
      {lines.map(({ label, value, percentage, icon }, index) => (
        <View key={icon} style={index > 0 && styles.rule}>
          <HoldingType count={value} icon={icon} label={label} percentage={percentage / 100} />
        </View>
      ))}
    </Card>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    paddingVertical: spacing.baseAndAHalf,
  },
  texts: { flex: 1, gap: spacing.smallest },
  numbers: { alignItems: 'baseline', flexDirection: 'row', flexWrap: 'wrap', gap: spacing.base },
  rule: { borderTopColor: colors.gray[200], borderTopWidth: spacing.hairline },
}));
