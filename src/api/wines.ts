import { describeFailure } from '@/utils/describeFailure';

import { apiClient } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { handleError, handleResponse } from './client/handleResponse';
import { path } from './client/path';
import type { WinePrices, WineRecord, WineVintage } from './records/wine';

export const fetchWine = (iWine: number) =>
  apiOrFixtureClient
    .get<WineRecord | undefined>(path`/wines/${iWine}`)
    .then(handleResponse)
    .catch(handleError);

export const likeDislikeWine = (iWine: number, body: { likeIt: 0 | 1 }) =>
  apiOrFixtureClient
    .post<{ iWine?: number; LikeIt?: boolean } | undefined>(path`/wines/${iWine}/like`, body)
    .then(handleResponse)
    .catch(handleError);

export const removeWineLike = (iWine: number) =>
  apiOrFixtureClient
    .delete<unknown>(path`/wines/${iWine}/like`)
    .then(handleResponse)
    .catch(handleError);

export const getWinesVintages = (iWine: number) =>
  apiOrFixtureClient
    .get<WineVintage[] | undefined>(path`/wines/${iWine}/vintages`)
    .then(handleResponse)
    .catch(handleError);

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
  apiOrFixtureClient
    .post<unknown>(path`/wines/${iWine}/upc/${upc}`)
    .then(handleResponse)
    .catch(handleError);

export const whereToBuy = (iWine: number) =>
  apiClient
    .get<WinePrices | undefined>(path`/wheretobuy/${iWine}/prices/`)
    .then(handleResponse)
    .catch(handleError);
