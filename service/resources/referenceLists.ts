import { z } from 'zod';

import type {
  BinRecord,
  CountryRecord,
  CurrencyRecord,
  LocaleRecord,
  LocationRecord,
  StoreRecord,
} from '@/api/records/referenceLists';
import { CONSUMPTION_TYPES, type ConsumptionTypeInfo } from '@/constants/consumptionTypes';

import { COUNTRIES, CURRENCIES, LOCALES } from '../data/referenceLists';
import type { Resource } from '../http/api';

/** Required query parameters of each list of wine properties, "" where the member has chosen none. */
const WINE_OPTIONS = {
  types: [],
  varieties: ['type', 'region', 'subRegion', 'country'],
  regions: ['search', 'country'],
  subregions: ['country', 'region'],
  appellations: ['country', 'region', 'subRegion'],
};

/** Options for the pickers of forms and settings. They are in the service's own order, not sorted by name. */
export const referenceLists: Resource = (api) => {
  api.get('/bottles/bins', async ({ viewer }): Promise<BinRecord[]> => viewer.member.bins);

  api.get('/bottles/locations', async ({ viewer }): Promise<LocationRecord[]> =>
    viewer.member.locations.map((Location) => ({ Location })),
  );

  api.get('/bottles/stores', async ({ viewer }): Promise<StoreRecord[]> =>
    viewer.member.stores.map((StoreName) => ({ StoreName })),
  );

  api.get('/bottles/consumption', async (): Promise<readonly ConsumptionTypeInfo[]> => CONSUMPTION_TYPES);

  api.get('/currencies', async (): Promise<CurrencyRecord[]> =>
    CURRENCIES.map(({ CurrencyCode, CurrencyName }) => ({ CurrencyCode, CurrencyName })),
  );

  api.get('/locales', async (): Promise<LocaleRecord[]> => LOCALES);

  api.get('/countries', async (): Promise<CountryRecord[]> => COUNTRIES);

  for (const [list, parameters] of Object.entries(WINE_OPTIONS)) {
    const querystring = z.object(Object.fromEntries(parameters.map((parameter) => [parameter, z.string()])));
    api.get(`/options/wine/${list}`, { schema: { querystring } }, async () => []);
  }
};
