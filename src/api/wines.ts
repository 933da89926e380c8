import { flag, id, required, withDefault, record, text } from '@/utils/parsing/schema';

import { apiClient } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readResponse, checkResponse } from './client/handleResponse';
import { path } from './client/path';
import { retryOnce } from './client/retryOnce';
import { wine, wineVintages } from './records/wine';

export const fetchWine = (iWine: number) => readResponse(apiOrFixtureClient.get(path`/wines/${iWine}`), wine);

export const likeDislikeWine = (iWine: number, body: { likeIt: 0 | 1 }) =>
  retryOnce(`like ${iWine}`, () =>
    readResponse(
      apiOrFixtureClient.post(path`/wines/${iWine}/like`, body),
      withDefault(record({ iWine: id, LikeIt: flag }), {}),
    ),
  );

export const removeWineLike = (iWine: number) =>
  retryOnce(`like ${iWine}`, () => checkResponse(apiOrFixtureClient.delete(path`/wines/${iWine}/like`)));

export const getWinesVintages = (iWine: number) =>
  readResponse(apiOrFixtureClient.get(path`/wines/${iWine}/vintages`), wineVintages);

/** Never throws: returns nothing if the service rejects the vintage or the request fails. */
export const addVintage = (iWine: number, body: { vintage: number }) =>
  readResponse(apiOrFixtureClient.post(path`/wines/${iWine}/vintage`, body), record({ iWine: required(id) })).catch(
    () => undefined,
  );

export const mapUpcToWine = (iWine: number, upc: string) =>
  checkResponse(apiOrFixtureClient.post(path`/wines/${iWine}/upc/${upc}`));

/** URL of the wine's offers, absent if there are none. */
export const whereToBuy = (iWine: number) =>
  readResponse(apiClient.get(path`/wheretobuy/${iWine}/prices/`), record({ winesearcher: record({ link: text }) }));
