import { apiClient } from './client/apiClient';
import { handleError, handleResponse } from './client/handleResponse';
import type {
  BinRecord,
  CountryRecord,
  CurrencyRecord,
  LocaleRecord,
  LocationRecord,
  StoreRecord,
} from './records/referenceLists';

type Query = Record<string, string>;

/** An answer without a body stands for an empty list. */
function readList<Entry>(body: Entry[] | ''): Entry[] {
  if (body && !Array.isArray(body)) throw new Error('The answer is no list');
  return body || [];
}

const getList = <Entry = unknown>(address: string, query?: Query) =>
  apiClient.get<Entry[] | ''>(address, query).then(handleResponse).then(readList).catch(handleError);

export const fetchBottleBins = () => getList<BinRecord>('/bottles/bins');
export const fetchBottleLocations = () => getList<LocationRecord>('/bottles/locations');
export const fetchStores = () => getList<StoreRecord>('/bottles/stores');
export const fetchLocales = () => getList<LocaleRecord>('/locales');
export const fetchCurrencies = () => getList<CurrencyRecord>('/currencies');
export const fetchCountries = () => getList<CountryRecord>('/countries');
export const fetchBottleConsumptionTypes = () => getList('/bottles/consumption');
export const fetchWineTypes = () => getList('/options/wine/types');

export const fetchWineVarieties = (type = '', country = '', region = '', subRegion = '') =>
  getList('/options/wine/varieties', { type, region, subRegion, country });
export const fetchRegions = (country = '') => getList('/options/wine/regions', { search: '', country });
export const fetchSubRegions = (country = '', region = '') => getList('/options/wine/subregions', { country, region });
export const fetchAppellations = (country = '', region = '', subRegion = '') =>
  getList('/options/wine/appellations', { country, region, subRegion });
