import { withDefault, rows } from '@/utils/parsing/schema';

import { apiClient } from './client/apiClient';
import { handleResponse, readResponse, checkResponse, toRequestError } from './client/handleResponse';
import { path } from './client/path';
import { readRows } from './client/readRows';
import {
  bottleResponse,
  bottlesOfWine,
  drinkabilityReport,
  createdBottles,
  type CellarListResponse,
  type WineBottleResponse,
} from './records/bottle';
import type {
  AddBottlesPayload,
  ConsumeInCellarPayload,
  ConsumeNotInCellarPayload,
  EditConsumedBottlesPayload,
  RelocateBottlesPayload,
  UpdateBottlesPayload,
  UpdatePurchasePayload,
} from './records/bottlePayloads';
import { editedPurchases, winePurchases } from './records/purchase';

type Inventory = { inventory: number[] };

const ALL_BOTTLES_TIMEOUT_MS = 50_000;

/**
 * Passes the member's bottles to `onRows` in chunks: all, those in one state, or those of one wine. Doesn't log
 * failures, since it also runs when the app returns to the foreground.
 */
export const fetchMyWines = (
  filter: { bottleState?: number; iWine?: number },
  onRows: (rows: (Partial<WineBottleResponse> | null)[]) => void,
) =>
  apiClient
    .post('/my/wines', filter, { responseType: 'text', timeout: ALL_BOTTLES_TIMEOUT_MS })
    .then(handleResponse)
    .then((body) => readRows<CellarListResponse>(body, onRows))
    .catch((error: unknown) => {
      throw toRequestError(error);
    });

export const fetchMyBottlesByWineId = (iWine: number) =>
  readResponse(apiClient.post('/my/wines', { iWine }), bottlesOfWine).then(({ Results }) => Results);

export const fetchDrinkabilityReport = (formula: number) =>
  readResponse(apiClient.get('/wines/report/drinkability', { formula }), drinkabilityReport);

/** The wine's bottles that are not consumed. */
export const getDrinkableBottle = (iWine: number) =>
  readResponse(apiClient.get(path`/bottles/wine/${iWine}`), rows(bottleResponse));

/** The same request, but cancellable. Resolves with the raw response. */
export function getCancellableGetDrinkableBottles(iWine: number) {
  const controller = new AbortController();
  const request = apiClient.get(path`/bottles/wine/${iWine}`, {}, { signal: controller.signal });
  return { promise: () => request, cancel: () => controller.abort() };
}

export const fetchBottle = (iBottle: number | string) =>
  readResponse(apiClient.get(path`/bottles/${iBottle}`), withDefault(bottleResponse, null));

export const addBottleToCellar = (iWine: number, body: AddBottlesPayload) =>
  readResponse(apiClient.post(path`/bottles/cellar/wine/${iWine}`, body), createdBottles);

export const consumeBottleInCellar = (iWine: number, body: ConsumeInCellarPayload) =>
  checkResponse(apiClient.post(path`/bottles/cellar/wine/${iWine}/consume`, body));

export const consumeBottle = (iWine: number, body: ConsumeNotInCellarPayload) =>
  readResponse(apiClient.post(path`/bottles/wine/${iWine}/consume`, body), createdBottles);

export const editConsumedNonCellarBottles = (iWine: number, body: EditConsumedBottlesPayload) =>
  checkResponse(apiClient.put(path`/bottles/wine/${iWine}/consume`, body));

export const editConsumedCellarBottles = (iWine: number, body: EditConsumedBottlesPayload) =>
  checkResponse(apiClient.put(path`/bottles/cellar/wine/${iWine}/consume`, body));

export const undrinkBottles = (iWine: number, body: Inventory) =>
  checkResponse(apiClient.post(path`/bottles/wine/${iWine}/undrink`, body));

export const relocateBottles = (body: RelocateBottlesPayload) =>
  checkResponse(apiClient.post('/bottles/relocate', body));

export const updateBottles = (body: UpdateBottlesPayload) => checkResponse(apiClient.put('/bottles/bulk', body));

export const deleteBottles = (iWine: number, body: Inventory) =>
  checkResponse(apiClient.delete(path`/bottles/wine/${iWine}`, {}, { data: body }));

export const getWinePurchase = (iWine: number) =>
  readResponse(apiClient.get(path`/bottles/wine/${iWine}/purchase`), winePurchases);

type PurchaseUpdate = { wineId: number; purchaseId: number; payload: UpdatePurchasePayload };

export const updatePurchase = ({ wineId, purchaseId, payload }: PurchaseUpdate) =>
  readResponse(apiClient.put(path`/bottles/wine/${wineId}/purchase/${purchaseId}`, payload), editedPurchases);
