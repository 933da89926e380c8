import { longAnswer } from '@/platform/longAnswer';

import { apiClient } from './client/apiClient';
import { handleResponse, readBody, toRequestError } from './client/handleResponse';
import { path } from './client/path';
import { readRows } from './client/readRows';
import type { BottleResponse, CellarListResponse, DrinkabilityReportRow, WineBottleResponse } from './records/bottle';
import type {
  AddBottlesPayload,
  ConsumeInCellarPayload,
  ConsumeNotInCellarPayload,
  EditConsumedBottlesPayload,
  RelocateBottlesPayload,
  UpdateBottlesPayload,
  UpdatePurchasePayload,
} from './records/bottlePayloads';
import type { WinePurchase, WinePurchasesResponse } from './records/purchase';

type Inventory = { inventory: number[] };

/** The new bottles; ids may come as texts. */
type AddedBottles = { data?: { iBottle?: number | string }[] } | undefined;

const ALL_BOTTLES_TIMEOUT_MS = 50_000;

/**
 * The member's bottles in one state, or all of them, handed over bit by bit. Also runs whenever the app returns, so a
 * failure isn't logged.
 */
export const fetchMyWines = (
  bottleState: number | undefined,
  takeRows: (rows: (Partial<WineBottleResponse> | null)[]) => void,
) =>
  apiClient
    .post('/my/wines', { bottleState }, { responseType: longAnswer.responseType, timeout: ALL_BOTTLES_TIMEOUT_MS })
    .then(handleResponse)
    .then((body) => readRows<CellarListResponse>(body, takeRows))
    .catch((failure: unknown) => {
      throw toRequestError(failure);
    });

export const fetchMyBottlesByWineId = (iWine: number) =>
  readBody(apiClient.post<Partial<CellarListResponse> | undefined>('/my/wines', { iWine }));

export const fetchDrinkabilityReport = (formula: number) =>
  readBody(apiClient.get<{ Results?: DrinkabilityReportRow[] } | undefined>('/wines/report/drinkability', { formula }));

/** The wine's bottles that are not consumed. */
export const getDrinkableBottle = (iWine: number) =>
  readBody(apiClient.get<BottleResponse[] | undefined>(path`/bottles/wine/${iWine}`));

/** The same request with a way to give it up; its outcome comes as it is. */
export function getCancellableGetDrinkableBottles(iWine: number) {
  const controller = new AbortController();
  const request = apiClient.get<BottleResponse[]>(path`/bottles/wine/${iWine}`, {}, { signal: controller.signal });
  return { promise: () => request, cancel: () => controller.abort() };
}

export const fetchBottle = (iBottle: number | string) =>
  readBody(apiClient.get<BottleResponse | undefined>(path`/bottles/${iBottle}`));

export const addBottleToCellar = (iWine: number, body: AddBottlesPayload) =>
  readBody(apiClient.post<AddedBottles>(path`/bottles/cellar/wine/${iWine}`, body));

export const consumeBottleInCellar = (iWine: number, body: ConsumeInCellarPayload) =>
  readBody(apiClient.post<unknown>(path`/bottles/cellar/wine/${iWine}/consume`, body));

export const consumeBottle = (iWine: number, body: ConsumeNotInCellarPayload) =>
  readBody(apiClient.post<AddedBottles>(path`/bottles/wine/${iWine}/consume`, body));

export const editConsumedNonCellarBottles = (iWine: number, body: EditConsumedBottlesPayload) =>
  readBody(apiClient.put<unknown>(path`/bottles/wine/${iWine}/consume`, body));

export const editConsumedCellarBottles = (iWine: number, body: EditConsumedBottlesPayload) =>
  readBody(apiClient.put<unknown>(path`/bottles/cellar/wine/${iWine}/consume`, body));

export const undrinkBottles = (iWine: number, body: Inventory) =>
  readBody(apiClient.post<unknown>(path`/bottles/wine/${iWine}/undrink`, body));

export const relocateBottles = (body: RelocateBottlesPayload) =>
  readBody(apiClient.post<unknown>('/bottles/relocate', body));

export const updateBottles = (body: UpdateBottlesPayload) => readBody(apiClient.put<unknown>('/bottles/bulk', body));

export const deleteBottles = (iWine: number, body: Inventory) =>
  readBody(apiClient.delete<unknown>(path`/bottles/wine/${iWine}`, {}, { data: body }));

export const getWinePurchase = (iWine: number) =>
  readBody(apiClient.get<WinePurchasesResponse | undefined>(path`/bottles/wine/${iWine}/purchase`));

type PurchaseUpdate = { wineId: number; purchaseId: number; payload: UpdatePurchasePayload };

export const updatePurchase = ({ wineId, purchaseId, payload }: PurchaseUpdate) =>
  readBody(
    apiClient.put<{ data?: WinePurchase[] } | undefined>(path`/bottles/wine/${wineId}/purchase/${purchaseId}`, payload),
  );
