import { readEntries, readId, readText } from '@/utils/answers/readValue';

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

const entryFields = {
  Bin: readText,
  BinSort: readText,
  Location: readText,
  StoreName: readText,
  lcid: readId,
  localeName: readText,
  displayName: readText,
  CurrencyCode: readText,
  CurrencyName: readText,
  Country: readText,
};

/** Forms offer the entries by these fields. One without them costs itself only. */
const getOptions = async <Entry extends object>(address: string, ...needed: (keyof Entry)[]) =>
  readEntries(await getList(address), entryFields, needed);

export const fetchBottleBins = () => getOptions<BinRecord>('/bottles/bins', 'Bin');
export const fetchBottleLocations = () => getOptions<LocationRecord>('/bottles/locations', 'Location');
export const fetchStores = () => getOptions<StoreRecord>('/bottles/stores', 'StoreName');
export const fetchLocales = () => getOptions<LocaleRecord>('/locales', 'lcid', 'displayName');
export const fetchCurrencies = () => getOptions<CurrencyRecord>('/currencies', 'CurrencyCode', 'CurrencyName');
export const fetchCountries = () => getOptions<CountryRecord>('/countries', 'Country');
export const fetchBottleConsumptionTypes = () => getList('/bottles/consumption');
export const fetchWineTypes = () => getList('/options/wine/types');

export const fetchWineVarieties = (type = '', country = '', region = '', subRegion = '') =>
  getList('/options/wine/varieties', { type, region, subRegion, country });
export const fetchRegions = (country = '') => getList('/options/wine/regions', { search: '', country });
export const fetchSubRegions = (country = '', region = '') => getList('/options/wine/subregions', { country, region });
export const fetchAppellations = (country = '', region = '', subRegion = '') =>
  getList('/options/wine/appellations', { country, region, subRegion });
