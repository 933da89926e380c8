import { apiClient } from './apiClient';
import { handleError, handleResponse } from './handleResponse';
import type { CurrencyRecord, LocaleRecord } from './records/referenceLists';

export const fetchLocales = () => apiClient.get<LocaleRecord[]>('/locales').then(handleResponse).catch(handleError);

export const fetchCurrencies = () =>
  apiClient.get<CurrencyRecord[]>('/currencies').then(handleResponse).catch(handleError);
