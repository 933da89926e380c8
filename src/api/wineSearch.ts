import type { SearchMethod } from '@/constants/search';

import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readBody } from './client/handleResponse';
import type { GroupedWineSearchResponse } from './records/search';

type GroupedSearch = { term: string; method?: Exclude<SearchMethod, 'update label'> };

export const searchWineGrouped = ({ term, method }: GroupedSearch) =>
  readBody(apiOrFixtureClient.post<GroupedWineSearchResponse | undefined>('/search/wine/grouped', { term, method }));
