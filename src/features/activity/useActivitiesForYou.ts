import { selectForYouData, selectForYouDateRange, selectForYouFetchStatus } from '@/store/activity/activitiesSlice';
import { fetchActivitiesForYouThunk } from '@/store/activity/activityThunks';

import { useFeedWindows } from './useFeedWindows';

type Interval = { daysInterval: number };

const forYou = {
  thunk: fetchActivitiesForYouThunk,
  selectStatus: selectForYouFetchStatus,
  selectDateRange: selectForYouDateRange,
  selectItems: selectForYouData,
};

export function useActivitiesForYou() {
  const { fetchFirst, fetchMore, ...progress } = useFeedWindows(forYou);
  return {
    ...progress,
    fetchFirstActivities: ({ daysInterval }: Interval) => fetchFirst(daysInterval),
    fetchMoreActivities: ({ daysInterval }: Interval) => fetchMore(daysInterval),
  };
}
