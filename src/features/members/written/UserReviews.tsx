import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { listStyles } from '@/design-system/text/listStyles';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectUserId } from '@/store/members/usersSlice';
import { DISMISSABLE_ACTION } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { messages as quickActionMessages } from '@/widgets/quickActions/quickActionMessages';
import { useDismissableActionModal } from '@/widgets/quickActions/useDismissableActionModal';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

import { NoResultsSocialScreen } from '../NoResultsSocialScreen';
import { EmptyMemberList } from '../EmptyMemberList';
import { ContributionList } from './ContributionList';
import type { useFetchReviews } from './useFetchReviews';

const messages = defineMessages({
  noneOfMine: { defaultMessage: "You haven't reviewed any wine", id: 'nvn4pAJT' },
  add: { defaultMessage: 'Add Review', id: '0Qsp8zqD' },
  failed: { defaultMessage: 'Unable to Retrieve Reviews', id: 'JMINoyaZ' },
});

const noneOfTheirs = defineMessages({
  title: { defaultMessage: "They haven't reviewed any wine", id: '/CzpzJf1' },
  connected: { defaultMessage: "Check back later to see if they've added any reviews.", id: 'Ooo1DiVx' },
  notConnected: { defaultMessage: 'Connect with them to see whenever they add a new review.', id: 'iyTnuFt+' },
});

function NoReviewsOfMine() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { onPressAction } = useDismissableActionModal();
  const addReview = () =>
    onPressAction({
      action: DISMISSABLE_ACTION.REVIEW_WINE,
      title: formatMessage(quickActionMessages.reviewWine),
      description: formatMessage(quickActionMessages.reviewWineDescription),
      onPress: () => openRoute(ROUTES.SEARCH_SCREEN),
    });
  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.add)} onPress={addReview} />}
      icon="ChatText"
      title={formatMessage(messages.noneOfMine)}
    />
  );
}

type UserReviewsProps = Omit<ReturnType<typeof useFetchReviews>, 'reload' | 'reloadIfEvicted'> & {
  userId: number;
  profilePhotoUrl?: string | null;
  query: string;
};

export function UserReviews({
  reviews,
  loading,
  error,
  retry,
  fetchNextReview,
  userId,
  profilePhotoUrl,
  query,
}: UserReviewsProps) {
  const { formatMessage } = useIntl();
  const isOwn = useAppSelector(selectUserId) === userId;
  if (error && !reviews.length) {
    return <FailedLoad icon="ChatText" onRetry={retry} title={formatMessage(messages.failed)} />;
  }
  const getEmptyState = () => {
    if (query) return <NoResultsSocialScreen />;
    return isOwn ? <NoReviewsOfMine /> : <EmptyMemberList {...noneOfTheirs} icon="ChatText" userId={userId} />;
  };
  return (
    <ContributionList
      emptyState={getEmptyState()}
      failure={error ? { message: formatMessage(messages.failed), onRetry: retry } : undefined}
      getKey={({ iNote }) => iNote}
      isLoading={loading}
      isLoadingNext={loading}
      onEndReached={fetchNextReview}
      query={query}
      renderRow={(note, isFirst) => (
        <ReviewCard
          fullwidth
          isAuthor={isOwn}
          note={{ ...note, ProfilePhotoUrl: profilePhotoUrl ?? undefined }}
          shouldUseWineNavigationPush
          style={isFirst && listStyles.topItemCardList}
          wineId={note.iWine}
        />
      )}
      rows={reviews}
    />
  );
}
