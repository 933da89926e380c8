import { FormattedMessage, useIntl } from 'react-intl';
import { View } from 'react-native';

import { Callout } from '@/design-system/callouts/Callout';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { browserProps } from '@/platform/browser/browserProps';
import { defineMessages } from '@/utils/defineMessages';

import { ScoreIcon } from './ScoreIcon';

const messages = defineMessages({
  identified: { id: '7cv4UfBz', defaultMessage: 'Identified' },
  youFound: { id: 'Nt08am0T', defaultMessage: 'You found' },
  weFound: { id: 'ybWCiYDO', defaultMessage: 'We found' },
});

const SPACE = ' ';

type MatchSummaryProps = {
  /** Certainty of the match, from 0 to 100. Missing for an unidentified wine without a score. */
  score?: number;
  label: string;
  /** The member has chosen the wine; the score is the service's. */
  mappedByUser?: boolean;
  accessibilityLabel?: string;
};

export function MatchSummary({ score, label, mappedByUser = false, accessibilityLabel }: MatchSummaryProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const certainty = score !== undefined && <ScoreIcon score={score} />;
  const status = mappedByUser ? <Identified /> : certainty;
  return (
    <View accessibilityLabel={accessibilityLabel} accessible {...browserProps({ role: 'note' })}>
      <Callout
        icon={null}
        primaryAction={status && <View style={styles.status}>{status}</View>}
        style={styles.box}
        variant="muted"
      >
        {formatMessage(mappedByUser ? messages.youFound : messages.weFound)}
        {SPACE}
        <Text style={styles.label} variant="bodySmall" weight="semibold">
          {label}
        </Text>
      </Callout>
    </View>
  );
}

function Identified() {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={styles.identified}>
      <QuorvelIcon accessible={false} color={theme.colors.success} name="CheckCircle" size={16} />
      <Text variant="bodySmall">
        <FormattedMessage {...messages.identified} />
      </Text>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  // Wraps: beside a long name, the score would leave room for only a few letters.
  box: { flexWrap: 'wrap', rowGap: spacing.smaller },
  // Aligned with the text above it.
  status: { marginLeft: spacing.base },
  label: { color: colors.gray[500] },
  identified: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller },
}));
