import { fecthMyActivityReviews, fecthMyActivitySocial } from '@/api/activity';
import { createAppThunk } from '@/store/createAppThunk';

import type { FeedWindow } from './model/feedWindows';

/** An initial load or refresh restarts the feed from today, any other request continues it with older items. */
export type FeedRequest = FeedWindow & { isInitialLoadOrRefresh: boolean };

/** Community notes on the wines in the member's collection. */
export const fetchActivitiesForYouThunk = createAppThunk(
  '/my/activity/reviews',
  async ({
    beginDate,
    endDate,
    isInitialLoadOrRefresh,
    orderBy = 'TastingDate DESC',
  }: FeedRequest & { orderBy?: string }) => {
    const { rows: data } = await fecthMyActivityReviews({ beginDate, endDate, orderBy });
    return { data, isInitialLoadOrRefresh };
  },
  { reads: ['notes'] },
);

export const fetchActivitiesFollowingThunk = createAppThunk(
  '/my/activity/social',
  async ({ beginDate, endDate, isInitialLoadOrRefresh }: FeedRequest) => {
    const data = await fecthMyActivitySocial({ beginDate, endDate });
    return { data, isInitialLoadOrRefresh };
  },
  { reads: ['members', 'notes'] },
);
