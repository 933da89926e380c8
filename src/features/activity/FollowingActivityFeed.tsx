import type { FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { selectFollowingData, type ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { RecommendedConnections } from '@/widgets/members/RecommendedConnections';

import { FollowingFeedCard } from './cards/FollowingFeedCard';
import { Feed } from './Feed';
import { useActivitiesFollowing } from './useActivitiesFollowing';

const messages = defineMessages({
  emptyTitle: { defaultMessage: "Follow your community's activity", id: 'SQOpgCtH' },
  emptyMessage: {
    defaultMessage: "Connect with fellow wine lovers to see what they're drinking and collecting.",
    id: 'UB+YYDFR',
  },
});

const analyticsMeta = { screen_name: ROUTES.ACTIVITY_FEED };

const getKey = ({ key }: ActivityFeedItem) => key;
const getKind = ({ ObjectType }: ActivityFeedItem) => ObjectType;
const renderItem = ({ item }: { item: ActivityFeedItem }) => <FollowingFeedCard item={item} />;

type FollowingActivityFeedProps = {
  isSelected: boolean;
  ref?: Ref<FlashListRef<ActivityFeedItem>>;
};

export function FollowingActivityFeed({ isSelected, ref }: FollowingActivityFeedProps) {
  const { formatMessage } = useIntl();
  const items = useAppSelector(selectFollowingData);
  const { fetchFirstActivities, fetchMoreActivities, ...progress } = useActivitiesFollowing(isSelected);
  return (
    <Feed
      {...progress}
      data={items}
      fetchMore={fetchMoreActivities}
      getItemType={getKind}
      getKey={getKey}
      ListEmptyComponent={
        <>
          <EmptyScreen
            icon="UsersThree"
            message={formatMessage(messages.emptyMessage)}
            title={formatMessage(messages.emptyTitle)}
          />
          <RecommendedConnections analyticsMeta={analyticsMeta} />
        </>
      }
      onRefresh={fetchFirstActivities}
      ref={ref}
      renderItem={renderItem}
    />
  );
}
