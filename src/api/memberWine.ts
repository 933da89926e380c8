import { dropNulls } from '@/utils/answers/readValue';

import { apiClient } from './client/apiClient';
import { readBody } from './client/handleResponse';
import { path } from './client/path';
import type { WineDrinkDates, WineValuations } from './records/wine';

// What a member keeps about a wine: a private note, a drinking window, a value for each size.

export const postWinesNotesPrivate = (iWine: number, body: { privateNote: string }) =>
  readBody(apiClient.post<unknown>(path`/wines/${iWine}/notes/private`, body));

export const deleteWinesNotesPrivate = (iWine: number) =>
  readBody(apiClient.delete<unknown>(path`/wines/${iWine}/notes/private`));

export const getWinesDates = (iWine: number) =>
  readBody(apiClient.get<WineDrinkDates | undefined>(path`/wines/${iWine}/dates`)).then(dropNulls);

/** The years as typed; the empty text stands for none. */
export const putWineDates = (iWine: number, body: { beginConsume: string; endConsume: string }) =>
  readBody(apiClient.put<unknown>(path`/wines/${iWine}/dates`, body));

export const getWinesValuation = (iWine: number) =>
  readBody(apiClient.get<WineValuations | undefined>(path`/wines/${iWine}/valuation`)).then(dropNulls);

export const putWineValuation = (iWine: number, body: { valuation: number; iSize: number }) =>
  readBody(apiClient.put<unknown>(path`/wines/${iWine}/valuation`, body));
