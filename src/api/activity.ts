import { page } from '@/utils/parsing/schema';

import { apiClient } from './client/apiClient';
import { readResponse } from './client/handleResponse';
import { actingMembers } from './records/activity';
import { labelCapture } from './records/labelCapture';
import { noteList } from './records/note';

/** Calendar dates; the end is exclusive. */
type Period = { beginDate: string; endDate: string };

/** Other members' reviews of the wines in the member's collection. */
export const fecthMyActivityReviews = ({ beginDate, endDate, orderBy }: Period & { orderBy: string }) =>
  readResponse(apiClient.post('/my/activity/reviews', { beginDate, endDate, orderBy }), noteList);

/** Actions of members whom the signed-in member follows. */
export const fecthMyActivitySocial = ({ beginDate, endDate }: Period) =>
  readResponse(apiClient.post('/my/activity/social', { beginDate, endDate }), actingMembers);

export const fetchSearchLabels = (offset = 0, limit = 10) =>
  readResponse(apiClient.get('/my/activity/labelsearches', { offset, limit }), page(labelCapture));
