import { describeFailure } from '@/utils/describeFailure';

import { apiClient } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { handleResponse, readBody } from './client/handleResponse';
import { path } from './client/path';
import type { WinePrices, WineRecord, WineVintage } from './records/wine';

export const fetchWine = (iWine: number) =>
  readBody(apiOrFixtureClient.get<WineRecord | undefined>(path`/wines/${iWine}`));

export const likeDislikeWine = (iWine: number, body: { likeIt: 0 | 1 }) =>
  readBody(apiOrFixtureClient.post<{ iWine?: number; LikeIt?: boolean } | undefined>(path`/wines/${iWine}/like`, body));

export const removeWineLike = (iWine: number) =>
  readBody(apiOrFixtureClient.delete<unknown>(path`/wines/${iWine}/like`));

export const getWinesVintages = (iWine: number) =>
  readBody(apiOrFixtureClient.get<WineVintage[] | undefined>(path`/wines/${iWine}/vintages`));

/** Never rejects: without an `iWine` in the answer there is no such vintage. */
export const addVintage = (iWine: number, body: { vintage: number }) =>
  apiOrFixtureClient
    .post<{ iWine?: number } | undefined>(path`/wines/${iWine}/vintage`, body)
    .then(handleResponse)
    .catch((failure: unknown) => {
      console.warn('Vintage not added', describeFailure(failure));
      return undefined;
    });

export const mapUpcToWine = (iWine: number, upc: string) =>
  readBody(apiOrFixtureClient.post<unknown>(path`/wines/${iWine}/upc/${upc}`));

export const whereToBuy = (iWine: number) =>
  readBody(apiClient.get<WinePrices | undefined>(path`/wheretobuy/${iWine}/prices/`));
