import { apiClient } from './client/apiClient';
import { readResponse, checkResponse } from './client/handleResponse';
import { path } from './client/path';
import { retryOnce } from './client/retryOnce';
import { wineDrinkDates, wineValuations } from './records/wine';

// The member's own data about a wine: a private note, a drinking window, a value for each bottle size.

export const postWinesNotesPrivate = (iWine: number, body: { privateNote: string }) =>
  retryOnce(`private note ${iWine}`, () => checkResponse(apiClient.post(path`/wines/${iWine}/notes/private`, body)));

export const deleteWinesNotesPrivate = (iWine: number) =>
  retryOnce(`private note ${iWine}`, () => checkResponse(apiClient.delete(path`/wines/${iWine}/notes/private`)));

export const getWinesDates = (iWine: number) =>
  readResponse(apiClient.get(path`/wines/${iWine}/dates`), wineDrinkDates);

/** Years as typed, "" for none. */
export const putWineDates = (iWine: number, body: { beginConsume: string; endConsume: string }) =>
  retryOnce(`window ${iWine}`, () => checkResponse(apiClient.put(path`/wines/${iWine}/dates`, body)));

export const getWinesValuation = (iWine: number) =>
  readResponse(apiClient.get(path`/wines/${iWine}/valuation`), wineValuations);

export const putWineValuation = (iWine: number, body: { valuation: number; iSize: number }) =>
  retryOnce(`value ${iWine} ${body.iSize}`, () => checkResponse(apiClient.put(path`/wines/${iWine}/valuation`, body)));
