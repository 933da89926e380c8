import type { SearchMethod } from '@/constants/search';

import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readBody } from './client/handleResponse';
import type { WineSearchResponse } from './records/search';

type GroupedSearch = { term: string; method?: Exclude<SearchMethod, 'update label'> };

export const searchWineGrouped = ({ term, method }: GroupedSearch) =>
  readBody(apiOrFixtureClient.post<WineSearchResponse | undefined>('/search/wine/grouped', { term, method }));

/** Tells the service which wine a label photo shows. */
export const addLabelSearchMatch = (match: { iWine: number; iCapture: number }) =>
  readBody(apiOrFixtureClient.post<unknown>('/images/wine/add-label-search-match', match));
