import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectUserId } from '@/store/members/usersSlice';
import type { UserComment } from '@/store/notes/model/userComment';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { CommentCard } from '@/widgets/notes/CommentCard';

import { NoResultsSocialScreen } from '../NoResultsSocialScreen';
import { EmptyMemberList } from '../EmptyMemberList';
import { ContributionList } from './ContributionList';

const messages = defineMessages({
  noneOfMine: { defaultMessage: "You haven't commented on any reviews", id: 'F76OO8eK' },
  failed: { defaultMessage: 'Unable to Retrieve Comments', id: '0fIqpwZb' },
});

const noneOfTheirs = defineMessages({
  title: { defaultMessage: "They haven't commented on any reviews", id: '8NmUwoCr' },
  connected: { defaultMessage: "Check back later to see if they've joined any discussions on a wine.", id: '3d7FMQJe' },
  notConnected: {
    defaultMessage: 'Connect with them to see whenever they join a discussion on a wine.',
    id: 'QUmSsL1a',
  },
});

function NoCommentsOfMine() {
  const { formatMessage } = useIntl();
  return <EmptyScreen icon="ChatText" title={formatMessage(messages.noneOfMine)} />;
}

type CommentRowProps = { comment: UserComment; profilePhotoUrl?: string | null };

function CommentRow({ comment, profilePhotoUrl }: CommentRowProps) {
  const myId = useAppSelector(selectUserId);
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const openRoute = useOpenRoute();
  const { iNote, iWine } = comment;

  const openThread = () => {
    track(EVENTS.PRESS_COMMENT_CARD, {
      category: CATEGORIES.REVIEWS,
      action: ACTIONS.PRESS,
      entity: ENTITY.BUTTON,
      screen_name: screenName,
      iWine,
    });
    openRoute(ROUTES.TASTING_NOTE_COMMENTS, { iWine: String(iWine), iNote: String(iNote) });
  };

  return (
    <CommentCard
      appellation={comment.Appellation}
      color={comment.Color}
      comment={comment.Comment}
      country={comment.Country}
      iComment={comment.iComment}
      iCommentUser={comment.iUser}
      isAuthor={comment.iUser === myId}
      isReviewAuthor={comment.TastingNoteUserId === myId}
      labelImages={comment.LabelImages}
      name={comment.Name}
      noteId={iNote}
      onPress={openThread}
      postedDate={comment.PostedDate}
      profilePhotoUrl={profilePhotoUrl}
      region={comment.Region}
      review={comment.TastingNotes}
      reviewAuthor={comment.TastingNoteAuthor}
      reviewDate={comment.TastingDate}
      // `ProfilePhotoUrl` is the photo of the note's author, not of the commenter.
      reviewProfilePhotoUrl={comment.ProfilePhotoUrl}
      reviewRating={comment.Rating}
      reviewUserId={comment.TastingNoteUserId}
      showReview
      subRegion={comment.SubRegion}
      varietal={comment.Varietal}
      vintage={comment.Vintage}
      wine={comment.Wine}
      wineId={iWine}
    />
  );
}

type UserCommentsProps = {
  comments: readonly UserComment[];
  userId: number;
  profilePhotoUrl?: string | null;
  loading: boolean;
  loadingNext: boolean;
  error: boolean;
  hasNextFailed: boolean;
  query: string;
  /** There are comments, but none for the search. */
  isNoResults: boolean;
  onEndReached: () => void;
  onRetry: () => void;
};

export function UserComments({
  comments,
  userId,
  profilePhotoUrl,
  loading,
  loadingNext,
  error,
  hasNextFailed,
  query,
  isNoResults,
  onEndReached,
  onRetry,
}: UserCommentsProps) {
  const { formatMessage } = useIntl();
  const isOwn = useAppSelector(selectUserId) === userId;
  if (error) {
    return <FailedLoad icon="ChatText" onRetry={onRetry} title={formatMessage(messages.failed)} />;
  }
  const getEmptyState = () => {
    if (isNoResults) return <NoResultsSocialScreen />;
    return isOwn ? <NoCommentsOfMine /> : <EmptyMemberList {...noneOfTheirs} icon="ChatText" userId={userId} />;
  };
  return (
    <ContributionList
      emptyState={getEmptyState()}
      failure={hasNextFailed ? { message: formatMessage(messages.failed), onRetry: onEndReached } : undefined}
      getKey={({ iComment }) => iComment}
      isFramed
      isLoading={loading}
      isLoadingNext={loadingNext}
      onEndReached={onEndReached}
      query={query}
      renderRow={(comment) => <CommentRow comment={comment} key={comment.iComment} profilePhotoUrl={profilePhotoUrl} />}
      rows={comments}
    />
  );
}
