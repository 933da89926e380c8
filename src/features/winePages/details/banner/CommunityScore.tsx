import { useIntl } from 'react-intl';
import { useWindowDimensions, View } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  reviews: { defaultMessage: '{count, number} {count, plural, one {Review} other {Reviews}}', id: '+f7n+GDo' },
  label: { defaultMessage: 'Community score {score}', id: '+aXpNL2f' },
});

const INITIALS = 'QV';
const MARK_SIZE = 14;

type CommunityScoreProps = { score: string; reviewCount: number };

export function CommunityScore({ score, reviewCount }: CommunityScoreProps) {
  const theme = useCustomTheme();
  const { gray, white } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { fontScale } = useWindowDimensions();
  const size = MARK_SIZE * fontScale;
  return (
    <View style={styles.block}>
      <View accessible accessibilityLabel={formatMessage(messages.label, { score })} role="img" style={styles.pill}>
        <View style={[styles.mark, { borderRadius: theme.roundness * fontScale, height: size, width: size }]}>
          <Text color={white} style={styles.initials} weight="bold">
            {INITIALS}
          </Text>
        </View>
        <Text color={gray[900]} style={styles.score} variant="headlineXS">
          {score}
        </Text>
      </View>
      <Text color={gray[500]} numberOfLines={2} style={styles.count}>
        {formatMessage(messages.reviews, { count: reviewCount })}
      </Text>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  block: { alignItems: 'center', gap: spacing.smaller },
  pill: {
    alignItems: 'center',
    backgroundColor: colors.gray[50],
    borderColor: colors.gray[300],
    borderRadius: spacing.small,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.smaller,
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.smaller,
  },
  mark: { alignItems: 'center', backgroundColor: colors.rose[800], justifyContent: 'center' },
  initials: { fontSize: 7, letterSpacing: 0, lineHeight: 10 },
  score: { lineHeight: 18 },
  count: { fontSize: 10, lineHeight: 14, textAlign: 'center' },
}));
