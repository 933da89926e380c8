import { apiClient } from './apiClient';
import { handleError, handleResponse } from './handleResponse';
import { path } from './path';
import type { ConsumeInCellarPayload, ConsumeNotInCellarPayload } from './records/bottlePayloads';

export const consumeBottleInCellar = (iWine: number, body: ConsumeInCellarPayload) =>
  apiClient
    .post<unknown>(path`/bottles/cellar/wine/${iWine}/consume`, body)
    .then(handleResponse)
    .catch(handleError);

export const consumeBottle = (iWine: number, body: ConsumeNotInCellarPayload) =>
  apiClient
    .post<{ data?: { iBottle?: number | string }[] } | undefined>(path`/bottles/wine/${iWine}/consume`, body)
    .then(handleResponse)
    .catch(handleError);
