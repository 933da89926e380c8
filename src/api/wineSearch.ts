import type { SearchMethod } from '@/constants/search';

import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readResponse } from './client/handleResponse';
import { groupedWineSearch } from './records/search';

type GroupedSearch = { term: string; method?: Exclude<SearchMethod, 'update label'> };

export const searchWineGrouped = ({ term, method }: GroupedSearch) =>
  readResponse(apiOrFixtureClient.post('/search/wine/grouped', { term, method }), groupedWineSearch);
