import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, type Ref } from 'react';
import { useIntl } from 'react-intl';

import type { WineReview } from '@/api/records/note';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { selectForYouData } from '@/store/activity/activitiesSlice';
import { getForYouFeedDaysInterval } from '@/store/activity/model/feedWindows';
import { selectBottlesStatus, selectCellarSummary } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { AddBottlesButton } from '@/widgets/quickActions/AddBottlesButton';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

import { Feed } from './Feed';
import { useActivitiesForYou } from './useActivitiesForYou';

const messages = defineMessages({
  emptyTitle: { defaultMessage: 'See community reviews of your wines', id: 'pu39GO3O' },
  emptyMessage: {
    defaultMessage: 'Add bottles to learn what the community is saying about the wines in your collection.',
    id: '2UfKyUeO',
  },
});

const getKey = ({ iNote }: WineReview) => iNote;
const renderNote = ({ item }: { item: WineReview }) => <ReviewCard fullwidth note={item} wineId={item.iWine} />;

/** Community notes about the wines in the member's cellar. */
export function ForYouActivityFeed({ ref }: { ref?: Ref<FlashListRef<WineReview>> }) {
  const { formatMessage } = useIntl();
  const notes = useAppSelector(selectForYouData);
  const { fetchFirstActivities, fetchMoreActivities, ...progress } = useActivitiesForYou();
  const { Wines } = useAppSelector(selectCellarSummary);
  const interval = { daysInterval: getForYouFeedDaysInterval(Wines) };
  const refresh = () => fetchFirstActivities(interval);

  // How far the feed looks back depends on the bottles, which may still be loading.
  const areBottlesSettled = useAppSelector((state) => selectBottlesStatus(state) !== 'loading');
  // The screen is prerendered, also for members who never open it.
  const runWhileFocused = useRunWhileFocused();
  const hasStarted = useRef(false);
  const begin = useEffectEvent(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    void refresh();
  });
  useEffect(
    () => (areBottlesSettled ? runWhileFocused(() => begin()) : undefined),
    [areBottlesSettled, runWhileFocused],
  );

  return (
    <Feed
      {...progress}
      data={notes}
      fetchMore={() => fetchMoreActivities(interval)}
      getKey={getKey}
      ListEmptyComponent={
        <EmptyScreen
          buttons={<AddBottlesButton />}
          icon="CollectionNone"
          message={formatMessage(messages.emptyMessage)}
          title={formatMessage(messages.emptyTitle)}
        />
      }
      onRefresh={refresh}
      ref={ref}
      renderItem={renderNote}
    />
  );
}
