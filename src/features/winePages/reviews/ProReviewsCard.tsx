import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { CaretRightButton } from '@/design-system/buttons/CaretRightButton';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { useProReviewsCard } from './useProReviewsCard';

const messages = defineMessages({
  title: { defaultMessage: 'Pro Reviews', id: '9Xz3AAz7' },
  viewAll: { defaultMessage: 'View All', id: 'wbcwKddw' },
});

export function ProReviewsCard() {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { latestProReviews, pushToWineReviewDetails, handlePressSeeMore } = useProReviewsCard();
  if (!latestProReviews.length) return null;
  return (
    <Card>
      <CardTitle title={formatMessage(messages.title)} />
      <View style={styles.rows}>
        {latestProReviews.map(({ iProReview, ProPublication, Score }, index) => (
          <DebouncedPressable
            key={iProReview}
            onPress={() => pushToWineReviewDetails(iProReview)}
            style={[styles.row, index > 0 && styles.rule]}
          >
            <View style={styles.texts}>
              <Text color={gray[900]} style={styles.publication} weight="medium">
                {ProPublication}
              </Text>
              <Text color={gray[900]} variant="headlineSmall">
                {Score}
              </Text>
            </View>
            <QuorvelIcon accessible={false} name="CaretRight" size={16} />
          </DebouncedPressable>
        ))}
      </View>
      <CaretRightButton onPress={handlePressSeeMore} text={formatMessage(messages.viewAll)} />
    </Card>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  rows: { marginBottom: spacing.base, marginTop: spacing.base },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing.large,
    justifyContent: 'space-between',
    minHeight: 44,
    paddingVertical: spacing.small,
  },
  rule: { borderTopColor: colors.gray[100], borderTopWidth: spacing.hairline },
  texts: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: spacing.base },
  publication: { flexShrink: 1 },
}));
