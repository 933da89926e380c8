import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';

import { ActivitiesTab } from '@/constants/social';
import { useRetryWhenOnline } from '@/design-system/callouts/useRetryWhenOnline';
import { TabsView } from '@/design-system/tabs/TabsView';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { sendMessage } from '@/store/messages/sendMessage';
import { defineMessages } from '@/utils/defineMessages';

import { useSearchHeader } from '../useSearchHeader';
import { useSearchText } from '../useSearchText';
import { useFetchReviews } from './useFetchReviews';
import { useOwnChanges } from './useOwnChanges';
import { getFilteredComments } from './userComments/getFilteredComments';
import { useUserComments } from './userComments/useUserComments';
import { UserComments } from './UserComments';
import { UserReviews } from './UserReviews';

const messages = defineMessages({
  placeholder: { defaultMessage: 'Search reviews and comments', id: 'ACMaMHS4' },
  reviews: { defaultMessage: 'Reviews', id: 'dUxyza4P' },
  comments: { defaultMessage: 'Comments', id: 'wCgTu5Lc' },
  failedSearch: { defaultMessage: 'Error fetching comments for query "{query}"', id: 'bOpUfKxJ' },
});

type UserActivitiesProps = {
  userId: number;
  name: string;
  profilePhotoUrl?: string | null;
  initialTab?: ActivitiesTab;
};

/** Needs a `UserCommentsProvider`. */
export default function UserActivities({
  userId,
  name,
  profilePhotoUrl,
  initialTab = ActivitiesTab.REVIEWS,
}: UserActivitiesProps) {
  const { formatMessage } = useIntl();
  const [tab, setTab] = useState<ActivitiesTab>(initialTab);
  const { text: query, changeText } = useSearchText();
  const [submits, setSubmits] = useState(0);
  const isOnComments = tab === ActivitiesTab.COMMENTS;

  useScreenTitle(name);
  useSearchHeader({
    onChangeQuery: changeText,
    onSubmitEditing: () => {
      changeText.flush();
      setSubmits((count) => count + 1);
    },
    placeholder: formatMessage(messages.placeholder),
    title: name,
  });

  // The service searches the reviews, so this only follows the query while their tab is open.
  const [reviewsQuery, setReviewsQuery] = useState(query);
  if (tab === ActivitiesTab.REVIEWS && reviewsQuery !== query) setReviewsQuery(query);
  const { reloadIfEvicted, ...reviews } = useFetchReviews(userId, reviewsQuery);
  // Their tab may not be open yet: its error can't retry itself.
  useRetryWhenOnline(isOnComments && reviews.error ? reviews.retry : undefined);

  const comments = useUserComments(userId);
  const { loaded, loadingInitial, errorPayload } = comments;
  const shownComments = getFilteredComments(comments.comments, query);
  const hasFailed = !comments.comments.length && !!errorPayload && !errorPayload.query;

  const loadComments = useEffectEvent(() => {
    if (!isOnComments || loadingInitial) return;
    if (loaded && query) void comments.fetchInitialFiltered(query);
    // No automatic retry after a failure.
    if (!loaded && !errorPayload) void comments.fetchInitial();
  });
  useEffect(() => loadComments(), [tab, loaded, loadingInitial, submits]);

  const failedQuery = errorPayload?.query;
  useEffect(() => {
    if (!failedQuery) return;
    const message = formatMessage(messages.failedSearch, { query: failedQuery });
    sendMessage({ type: 'error', position: 'top', message });
  }, [errorPayload, failedQuery, formatMessage, query]);

  const runWhenFocused = useRunWhenFocused();
  useOwnChanges({
    onReviewAdded: reviews.reload,
    // The member may return from the thread before the comment has been posted.
    onCommentAdded: () => loaded && runWhenFocused(() => void comments.refresh()),
    onCommentDeleted: comments.remove,
  });

  useRunOnReturnToScreen(() => {
    const hasOthers = comments.comments.some(({ iUser }) => iUser !== userId);
    if (hasOthers && !isOnComments) reviews.reload();
    else reloadIfEvicted();
    if (loaded && hasOthers && isOnComments) void comments.refresh();
  });

  return (
    <TabsView
      setTab={setTab}
      tab={tab}
      tabs={[
        {
          id: ActivitiesTab.REVIEWS,
          title: formatMessage(messages.reviews),
          renderTab: () => <UserReviews {...reviews} {...{ profilePhotoUrl, query, userId }} />,
        },
        {
          id: ActivitiesTab.COMMENTS,
          title: formatMessage(messages.comments),
          renderTab: () => (
            <UserComments
              comments={shownComments}
              error={hasFailed}
              // A search has separate pages, so a retry would not load the failed one.
              hasNextFailed={!!errorPayload?.offset && !errorPayload.query === !query}
              isNoResults={loaded && comments.comments.length > 0 && !!query}
              loading={!loaded || loadingInitial || comments.refreshing || comments.loadingFiltered}
              loadingNext={comments.loadingNextPage}
              onEndReached={() => void (query ? comments.fetchNextFiltered(query) : comments.fetchNextPage())}
              onRetry={() => void comments.fetchInitial()}
              profilePhotoUrl={profilePhotoUrl}
              query={query}
              userId={userId}
            />
          ),
        },
      ]}
    />
  );
}
