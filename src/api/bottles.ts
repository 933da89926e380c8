import { apiClient } from './client/apiClient';
import { handleError, handleResponse, toRequestError } from './client/handleResponse';
import { path } from './client/path';
import type { BottleResponse, CellarListResponse, DrinkabilityReportRow } from './records/bottle';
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

/** The member's bottles in one state, or all of them. Also runs whenever the app returns, so a failure isn't logged. */
export const fetchMyWines = (bottleState?: number) =>
  apiClient
    .post<Partial<CellarListResponse> | undefined>('/my/wines', { bottleState }, { timeout: ALL_BOTTLES_TIMEOUT_MS })
    .then(handleResponse)
    .catch((failure: unknown) => {
      throw toRequestError(failure);
    });

export const fetchMyBottlesByWineId = (iWine: number) =>
  apiClient
    .post<Partial<CellarListResponse> | undefined>('/my/wines', { iWine })
    .then(handleResponse)
    .catch(handleError);

export const fetchDrinkabilityReport = (formula: number) =>
  apiClient
    .get<{ Results?: DrinkabilityReportRow[] } | undefined>('/wines/report/drinkability', { formula })
    .then(handleResponse)
    .catch(handleError);

/** The wine's bottles that are not consumed. */
export const getDrinkableBottle = (iWine: number) =>
  apiClient
    .get<BottleResponse[] | undefined>(path`/bottles/wine/${iWine}`)
    .then(handleResponse)
    .catch(handleError);

/** The same request with a way to give it up; its outcome comes as it is. */
export function getCancellableGetDrinkableBottles(iWine: number) {
  const controller = new AbortController();
  const request = apiClient.get<BottleResponse[]>(path`/bottles/wine/${iWine}`, {}, { signal: controller.signal });
  return { promise: () => request, cancel: () => controller.abort() };
}

export const fetchBottle = (iBottle: number | string) =>
  apiClient
    .get<BottleResponse | undefined>(path`/bottles/${iBottle}`)
    .then(handleResponse)
    .catch(handleError);

export const addBottleToCellar = (iWine: number, body: AddBottlesPayload) =>
  apiClient
    .post<AddedBottles>(path`/bottles/cellar/wine/${iWine}`, body)
    .then(handleResponse)
    .catch(handleError);

export const consumeBottleInCellar = (iWine: number, body: ConsumeInCellarPayload) =>
  apiClient
    .post<unknown>(path`/bottles/cellar/wine/${iWine}/consume`, body)
    .then(handleResponse)
    .catch(handleError);

export const consumeBottle = (iWine: number, body: ConsumeNotInCellarPayload) =>
  apiClient
    .post<AddedBottles>(path`/bottles/wine/${iWine}/consume`, body)
    .then(handleResponse)
    .catch(handleError);

export const editConsumedNonCellarBottles = (iWine: number, body: EditConsumedBottlesPayload) =>
  apiClient
    .put<unknown>(path`/bottles/wine/${iWine}/consume`, body)
    .then(handleResponse)
    .catch(handleError);

export const editConsumedCellarBottles = (iWine: number, body: EditConsumedBottlesPayload) =>
  apiClient
    .put<unknown>(path`/bottles/cellar/wine/${iWine}/consume`, body)
    .then(handleResponse)
    .catch(handleError);

export const undrinkBottles = (iWine: number, body: Inventory) =>
  apiClient
    .post<unknown>(path`/bottles/wine/${iWine}/undrink`, body)
    .then(handleResponse)
    .catch(handleError);

export const relocateBottles = (body: RelocateBottlesPayload) =>
  apiClient.post<unknown>('/bottles/relocate', body).then(handleResponse).catch(handleError);

export const updateBottles = (body: UpdateBottlesPayload) =>
  apiClient.put<unknown>('/bottles/bulk', body).then(handleResponse).catch(handleError);

export const deleteBottles = (iWine: number, body: Inventory) =>
  apiClient
    .delete<unknown>(path`/bottles/wine/${iWine}`, {}, { data: body })
    .then(handleResponse)
    .catch(handleError);

export const getWinePurchase = (iWine: number) =>
  apiClient
    .get<WinePurchasesResponse | undefined>(path`/bottles/wine/${iWine}/purchase`)
    .then(handleResponse)
    .catch(handleError);

type PurchaseUpdate = { wineId: number; purchaseId: number; payload: UpdatePurchasePayload };

export const updatePurchase = ({ wineId, purchaseId, payload }: PurchaseUpdate) =>
  apiClient
    .put<{ data?: WinePurchase[] } | undefined>(path`/bottles/wine/${wineId}/purchase/${purchaseId}`, payload)
    .then(handleResponse)
    .catch(handleError);
