import { crashReporter } from '@/platform/reports/crashReporter';
import { describeError } from '@/utils/describeError';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';

import { apiClient } from './client/apiClient';
import { isErrorResponse } from './client/handleResponse';
import { path } from './client/path';
import { suggestions, type AutocompleteSuggestion, type SearchEngineInfo } from './records/search';

export type AutocompleteResult = {
  data: AutocompleteSuggestion[];
  SearchEngine: SearchEngineInfo;
  /** The response couldn't be parsed: whether there are any suggestions is unknown. */
  isUnreadable?: boolean;
};

const readSearchEngine = (headers: Record<string, string | undefined> = {}): SearchEngineInfo => ({
  Name: headers['x-custom-data-search-engine-name'],
  IndexDate: headers['x-custom-data-search-engine-indexdate'],
  IndexName: headers['x-custom-data-search-engine-indexname'],
  CommitHash: headers['x-commit-hash'],
  ProxyVersion: headers['x-proxy-version'],
});

/** One for the whole app: the member types in one field at a time. */
let inFlight: AbortController | undefined;

/** Fetches suggestions for a typed text. Never rejects: returns nothing without a response, or for a stale one. */
const createAutocomplete =
  (kind: string) =>
  async (text: string): Promise<AutocompleteResult | undefined> => {
    const cleaned = postSanitizeFullText(text);
    if (!cleaned) return undefined;
    inFlight?.abort('Outdated request.');
    const request = new AbortController();
    inFlight = request;

    const url = path`/ac/${kind}?q=${cleaned.toLowerCase()}`;
    const response = await apiClient.get(url, undefined, { signal: request.signal });
    if (request !== inFlight) return undefined;
    if (isErrorResponse(response)) console.warn('No suggestions', describeError(response));

    const { data, headers } = response;
    if (!data) return undefined;
    const SearchEngine = readSearchEngine(headers);
    const read = suggestions(data);
    if (read) return { data: read, SearchEngine };
    const { error } = describeError({ data });
    crashReporter.report('Error', `Unexpected autocomplete response for query=${cleaned}. Response=${error}`);
    return { data: [], SearchEngine, isUnreadable: true };
  };

export const searchWine = createAutocomplete('wines');
export const searchMyCellar = createAutocomplete('cellar');
export const searchMyConsumed = createAutocomplete('consumed');
export const searchMyPending = createAutocomplete('pending');
export const searchMyPurchased = createAutocomplete('purchased');
