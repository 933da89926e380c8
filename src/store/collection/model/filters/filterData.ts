import { NO_BIN_LABEL, NO_LOCATION_LABEL } from '@/constants/locations';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import { getLocationBin } from './bottleFilters';

const bottleFilterValues = {
  region: (bottle) => bottle.region,
  masterVarietal: (bottle) => bottle.masterVarietal,
  vintage: (bottle) => bottle.vintage,
  type: (bottle) => bottle.type,
  beginConsume: (bottle) => bottle.beginConsume,
  country: (bottle) => bottle.country,
  subRegion: (bottle) => bottle.subRegion,
  appellation: (bottle) => bottle.appellation,
  price: (bottle) => bottle.price,
  producer: (bottle) => bottle.producer,
  storeName: (bottle) => bottle.storeName,
  purchaseDate: (bottle) => bottle.purchaseDate,
  deliveryDate: (bottle) => bottle.deliveryDate,
  value: (bottle) => bottle.value,
  communityScore: (bottle) => bottle.cScore,
  bottleSize: (bottle) => bottle.size,
  location: (bottle) => bottle.location || NO_LOCATION_LABEL,
  bin: (bottle) => bottle.bin || NO_BIN_LABEL,
  consumedDate: (bottle) => bottle.consumptionDate,
  locationBin: getLocationBin,
  includePendingDeliveries: (bottle) => bottle.bottleState,
} as const satisfies Record<string, (bottle: CellarBottle) => string | number | undefined>;

export type BottleDataKey = keyof typeof bottleFilterValues;
export type FilterData = { [Key in BottleDataKey]?: string[] };

const keys = Object.keys(bottleFilterValues) as BottleDataKey[];

const isOption = (value: unknown) => value === 0 || Boolean(value);

/** The distinct options of each filter. Keys without options are omitted. */
export function getFilterDataFromCollection(bottles: readonly CellarBottle[], requested = keys): FilterData {
  const data: FilterData = {};
  for (const key of requested) {
    const values = new Set<string | number | undefined>();
    for (const bottle of bottles) values.add(bottleFilterValues[key](bottle));
    const options = new Set([...values].filter(isOption).map(String));
    if (options.size) data[key] = [...options];
  }
  return data;
}

/** The same for filter sheets, which read the options of one filter: each list is created lazily. */
export function createLazyFilterData(bottles: readonly CellarBottle[]): FilterData {
  const gathered: FilterData = {};
  const offered: FilterData = {};
  for (const key of keys) {
    const get = () => (gathered[key] ??= getFilterDataFromCollection(bottles, [key])[key]);
    Object.defineProperty(offered, key, { enumerable: true, get });
  }
  return offered;
}
