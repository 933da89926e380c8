import { apiClient } from './client/apiClient';
import { handleError, handleResponse } from './client/handleResponse';
import { path } from './client/path';
import type { WineDrinkDates, WineRecord, WineValuation } from './records/wine';

// What a member keeps about a wine: a private note, a drinking window, a value for each size.

export const postWinesNotesPrivate = (iWine: number, body: { privateNote: string }) =>
  apiClient
    .post<Partial<WineRecord> | undefined>(path`/wines/${iWine}/notes/private`, body)
    .then(handleResponse)
    .catch(handleError);

export const deleteWinesNotesPrivate = (iWine: number) =>
  apiClient
    .delete<unknown>(path`/wines/${iWine}/notes/private`)
    .then(handleResponse)
    .catch(handleError);

export const getWinesDates = (iWine: number) =>
  apiClient
    .get<WineDrinkDates | undefined>(path`/wines/${iWine}/dates`)
    .then(handleResponse)
    .catch(handleError);

/** The years as typed; the empty text stands for none. */
export const putWineDates = (iWine: number, body: { beginConsume: string; endConsume: string }) =>
  apiClient
    .put<unknown>(path`/wines/${iWine}/dates`, body)
    .then(handleResponse)
    .catch(handleError);

export const getWinesValuation = (iWine: number) =>
  apiClient
    .get<WineValuation | undefined>(path`/wines/${iWine}/valuation`)
    .then(handleResponse)
    .catch(handleError);

export const putWineValuation = (iWine: number, body: { valuation: number; iSize: number }) =>
  apiClient
    .put<unknown>(path`/wines/${iWine}/valuation`, body)
    .then(handleResponse)
    .catch(handleError);
