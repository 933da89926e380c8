import { isRejected, type Action, type ThunkAction } from '@reduxjs/toolkit';
import { useIntl } from 'react-intl';

import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import type { FeedStatus } from '@/store/activity/activitiesSlice';
import type { FeedRequest } from '@/store/activity/activityThunks';
import { getFirstWindow, getWindowBefore, type FeedWindow } from '@/store/activity/model/feedWindows';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector, type AppDispatch, type RootState } from '@/store/store';

import { feedMessages } from './feedMessages';

type FeedSource = {
  thunk: (request: FeedRequest) => ThunkAction<Promise<unknown>, RootState, unknown, Action>;
  selectStatus: (state: RootState) => FeedStatus;
  selectDateRange: (state: RootState) => FeedWindow;
  selectItems: (state: RootState) => readonly unknown[];
};

const isBusy = (status: FeedStatus) => status === 'loading' || status === 'refetching';

/** Pagination of both feeds, by date: each request covers the days before the previous ones. */
export function useFeedWindows({ thunk, selectStatus, selectDateRange, selectItems }: FeedSource) {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const dispatch = useAppDispatch();
  const runWhenFocused = useRunWhenFocused();
  const status = useAppSelector(selectStatus);
  const hasItems = useAppSelector((state) => selectItems(state).length > 0);

  const fetchFirst = async (days: number) => {
    const outcome = await dispatch(thunk({ ...getFirstWindow(days), isInitialLoadOrRefresh: true }));
    // An empty feed shows the error itself.
    if (isRejected(outcome) && hasItems) {
      runWhenFocused(() => sendMessage({ type: 'error', message: formatMessage(feedMessages.failed) }));
    }
  };

  const fetchMore = (days: number) =>
    // Reads the current state: a list calls this at every scroll event, even before it has re-rendered.
    dispatch((_: AppDispatch, getState: () => RootState) => {
      const reached = selectDateRange(getState());
      if (!reached.beginDate || isBusy(selectStatus(getState()))) return;
      void dispatch(thunk({ ...getWindowBefore(reached, days), isInitialLoadOrRefresh: false }));
    });

  return {
    isLoading: status === 'loading',
    // When idle, the first request is still to be sent.
    isInitiallyLoadingOrRefetching: status === 'refetching' || status === 'idle',
    hasFailed: status === 'failed',
    fetchFirst,
    fetchMore,
  };
}
