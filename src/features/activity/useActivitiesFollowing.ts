import { useEffect, useEffectEvent, useRef } from 'react';

import {
  emptyFollowingFeed,
  selectFollowingData,
  selectFollowingDateRange,
  selectFollowingFetchStatus,
  selectTotalFollowingData,
} from '@/store/activity/activitiesSlice';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { fetchActivitiesFollowingThunk } from '@/store/activity/activityThunks';
import { getFollowingFeedDaysInterval } from '@/store/activity/model/feedWindows';
import { selectMyFollowingCount } from '@/store/members/connectionSelectors';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { useFeedWindows } from './useFeedWindows';

const following = {
  thunk: fetchActivitiesFollowingThunk,
  selectStatus: selectFollowingFetchStatus,
  selectDateRange: selectFollowingDateRange,
  selectItems: selectFollowingData,
};

/** Fetches the feed when it is first shown, and updates it whenever the number of followed members changes. */
export function useActivitiesFollowing(isSelected: boolean) {
  const dispatch = useAppDispatch();
  const { fetchFirst, fetchMore, ...progress } = useFeedWindows(following);
  const itemCount = useAppSelector(selectTotalFollowingData);
  const followedCount = useAppSelector(selectMyFollowingCount);
  const daysInterval = getFollowingFeedDaysInterval(followedCount);
  const fetchFirstActivities = () => fetchFirst(daysInterval);

  const hasStarted = useRef(false);
  const begin = useEffectEvent(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    void fetchFirstActivities();
  });
  const runWhileFocused = useRunWhileFocused();
  useEffect(
    () => (isSelected && !itemCount ? runWhileFocused(() => begin()) : undefined),
    [isSelected, itemCount, runWhileFocused],
  );

  const lastFollowedCount = useRef(followedCount);
  const adapt = useEffectEvent(() => {
    if (!followedCount) dispatch(emptyFollowingFeed());
    else if (hasStarted.current) void fetchFirstActivities();
  });
  useEffect(() => {
    if (lastFollowedCount.current === followedCount) return;
    lastFollowedCount.current = followedCount;
    adapt();
  }, [followedCount]);

  return { ...progress, fetchFirstActivities, fetchMoreActivities: () => fetchMore(daysInterval) };
}
