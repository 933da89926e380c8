import type { Reader } from '@/utils/parsing/schema';

import { apiClient } from './client/apiClient';
import { readResponse } from './client/handleResponse';
import * as options from './records/referenceLists';

type Query = Record<string, string>;

/** An empty body means an empty list. */
const list: Reader<unknown[]> = (body) => (Array.isArray(body || []) ? ((body || []) as unknown[]) : undefined);

const getList = (url: string, query?: Query) => readResponse(apiClient.get(url, query), list);

/** Skips entries without a name: the service sends one for bottles without a bin, and it may be the only one. */
const getOptions = async <Option>(url: string, read: Reader<Option>) =>
  (await getList(url)).flatMap((entry) => read(entry) ?? []);

export const fetchBottleBins = () => getOptions('/bottles/bins', options.bin);
export const fetchBottleLocations = () => getOptions('/bottles/locations', options.location);
export const fetchStores = () => getOptions('/bottles/stores', options.store);
export const fetchLocales = () => getOptions('/locales', options.locale);
export const fetchCurrencies = () => getOptions('/currencies', options.currency);
export const fetchCountries = () => getOptions('/countries', options.country);
export const fetchBottleConsumptionTypes = () => getList('/bottles/consumption');
export const fetchWineTypes = () => getList('/options/wine/types');

export const fetchWineVarieties = (type = '', country = '', region = '', subRegion = '') =>
  getList('/options/wine/varieties', { type, region, subRegion, country });
export const fetchRegions = (country = '') => getList('/options/wine/regions', { search: '', country });
export const fetchSubRegions = (country = '', region = '') => getList('/options/wine/subregions', { country, region });
export const fetchAppellations = (country = '', region = '', subRegion = '') =>
  getList('/options/wine/appellations', { country, region, subRegion });
