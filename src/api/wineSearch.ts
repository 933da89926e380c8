import type { SearchMethod } from '@/constants/search';

import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { handleError, handleResponse } from './client/handleResponse';
import type { WineSearchResponse } from './records/search';

type GroupedSearch = { term: string; method?: Exclude<SearchMethod, 'update label'> };

export const searchWineGrouped = ({ term, method }: GroupedSearch) =>
  apiOrFixtureClient
    .post<WineSearchResponse | undefined>('/search/wine/grouped', { term, method })
    .then(handleResponse)
    .catch(handleError);

/** Tells the service which wine a label photo shows. */
export const addLabelSearchMatch = (match: { iWine: number; iCapture: number }) =>
  apiOrFixtureClient
    .post<unknown>('/images/wine/add-label-search-match', match)
    .then(handleResponse)
    .catch(handleError);
