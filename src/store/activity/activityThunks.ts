import { fecthMyActivityReviews, fecthMyActivitySocial } from '@/api/activity';
import { createAppThunk } from '@/store/createAppThunk';

import type { FeedWindow } from './model/feedWindows';

/** An initial load or refresh begins the feed anew, any other continues it with what is older. */
export type FeedRequest = FeedWindow & { isInitialLoadOrRefresh: boolean };

/** What the community wrote about the wines in the member's cellar. */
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

/** What those did whom the member follows. */
export const fetchActivitiesFollowingThunk = createAppThunk(
  '/my/activity/social',
  async ({ beginDate, endDate, isInitialLoadOrRefresh }: FeedRequest) => {
    const data = await fecthMyActivitySocial({ beginDate, endDate });
    return { data, isInitialLoadOrRefresh };
  },
  { reads: ['members', 'notes'] },
);
