import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { Divider } from 'react-native-paper';

import type { WineReview } from '@/api/records/note';
import { CaretRightButton } from '@/design-system/buttons/CaretRightButton';
import { Callout } from '@/design-system/callouts/Callout';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

import { useReviewsCard } from './useReviewsCard';

const messages = defineMessages({
  title: { defaultMessage: 'Community Reviews', id: '15EUAIoB' },
  count: {
    defaultMessage:
      '{memberReviewCount, number} {memberReviewCount, plural, one {Member Review} other {Member Reviews}}',
    id: 'DkYmlcWY',
  },
  yours: {
    defaultMessage: "You''ve reviewed this {count, number} {count, plural, one {time} other {times}}.",
    id: 'U8UHdAnc',
  },
  viewAll: {
    defaultMessage: 'View All {reviewCount, number} {reviewCount, plural, one {Review} other {Reviews}}',
    id: '5GgmVmba',
  },
  posted: { defaultMessage: 'posted a review', id: 't8QJhclh' },
  none: { defaultMessage: 'No Reviews', id: 'h/P1Qxop' },
  beFirst: { defaultMessage: 'Be the first to review this. Share your thoughts with the community.', id: 'zSINQwC5' },
  failed: { defaultMessage: 'Unable to load the reviews', id: '8g3fvKbt' },
});

/** With more reviews, the card links to all of them. */
const MAX_SHOWN = 3;

function Review({ review, isAuthor = false }: { review: WineReview; isAuthor?: boolean }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  return (
    <ReviewCard
      actionText={formatMessage(messages.posted)}
      fullwidth
      isAuthor={isAuthor}
      note={review}
      style={styles.review}
      wineId={review.iWine}
    />
  );
}

const UserReview = ({ review }: { review: WineReview }) => <Review isAuthor review={review} />;

function CommunityReviews({ reviews = [] }: { reviews?: readonly WineReview[] }) {
  const styles = getStyles(useCustomTheme());
  return reviews.map((review, index) => (
    <View key={review.iNote}>
      {index > 0 && <Divider style={styles.divider} />}
      <Review review={review} />
    </View>
  ));
}

function NoReviews() {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  return (
    <View style={styles.empty}>
      <Text color={gray[500]} variant="button">
        {formatMessage(messages.none)}
      </Text>
      <Text color={gray[500]} style={styles.centred}>
        {formatMessage(messages.beFirst)}
      </Text>
    </View>
  );
}

export function ReviewsCard() {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { isLoading, hasFailed, memberReviewCount, reviewsData, ...actions } = useReviewsCard();
  const { personalReviews, communityReviews } = reviewsData;
  const { mostRecent, hasMultiple, total } = personalReviews;
  const hasReviews = total > 0 || memberReviewCount > 0 || !!mostRecent || communityReviews.total > 0;

  const getContent = () => {
    if (isLoading) return <LoadingSpinner size="card" />;
    if (!hasReviews && !hasFailed) return <NoReviews />;
    return (
      <>
        <Text color={gray[500]} style={[styles.count, !hasMultiple && styles.aboveReview]} variant="bodySmall">
          {formatMessage(messages.count, { memberReviewCount })}
        </Text>
        {hasFailed && <FailedLoad onRetry={actions.refresh} size="line" title={formatMessage(messages.failed)} />}
        {hasMultiple && (
          <Callout
            icon={null}
            iconSize={16}
            onPress={actions.handleViewAllPersonalReviews}
            style={styles.callout}
            variant="muted"
          >
            {/* The wine's record counts a new review with a delay. */}
            {formatMessage(messages.yours, { count: Math.max(total, 2) })}
          </Callout>
        )}
        {!!mostRecent && <UserReview key={mostRecent.iNote} review={mostRecent} />}
        {!!mostRecent && communityReviews.total > 0 && <Divider style={styles.divider} />}
        <CommunityReviews reviews={communityReviews.reviews} />
        {memberReviewCount > MAX_SHOWN && (
          <View style={styles.more}>
            <CaretRightButton
              onPress={actions.handleViewAllReviews}
              text={formatMessage(messages.viewAll, { reviewCount: memberReviewCount })}
            />
          </View>
        )}
      </>
    );
  };

  return (
    <Card>
      <CardTitle title={formatMessage(messages.title)} />
      {getContent()}
    </Card>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  // Closer to the title than the card's other content is.
  count: { marginTop: -spacing.base },
  // Only without the callout, which has its own margin.
  aboveReview: { marginBottom: spacing.baseAndAHalf },
  callout: { marginVertical: spacing.large },
  // The menu button's touch target extends beyond the review. If it were clipped, browsers that lack `overflow: clip`
  // would scroll to it on focus, and leave the review displaced.
  review: { borderWidth: 0, overflow: 'visible', padding: 0 },
  divider: { backgroundColor: colors.gray[100], marginVertical: spacing.large },
  more: { marginTop: spacing.base },
  empty: { alignItems: 'center', gap: spacing.smaller, paddingVertical: spacing.large },
  centred: { textAlign: 'center' },
}));
