import { BottleState, NON_VINTAGE } from '@/constants/bottles';
import { LOCATION_BIN_DELIMITER, NO_BIN_LABEL, NO_LOCATION_LABEL } from '@/constants/locations';

import { getPersonalScoreRange } from '../getPersonalScoreRange';
import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { RangeSwitchKey } from './activeFilters';
import { applyFilters, createFilterOf, type Filter } from './filter';
import { createDateTest, createRangeTest, hasBound } from './ranges';
import type { FilterKey, ListFilterKey, RangeFilterKey, ScopeFilters } from './scopeFilters';
import type { WineFilterKey } from './wineFilters';

const createFilter = createFilterOf<CellarBottle>;

const isOneOf = (key: ListFilterKey, read: (bottle: CellarBottle) => string | undefined) =>
  createFilter((filters) => {
    if (!filters[key]?.length) return undefined;
    const allowed = new Set<string | undefined>(filters[key]);
    return (bottle) => allowed.has(read(bottle));
  });

const isWithinDates = (key: RangeFilterKey, read: (bottle: CellarBottle) => string | undefined) =>
  createFilter((filters) => {
    if (!hasBound(filters[key])) return undefined;
    const test = createDateTest(filters[key]);
    return (bottle) => test(read(bottle));
  });

const isWithinAmounts = (key: 'price' | 'value', switchKey: 'includeMissingPrice' | 'includeMissingValue') =>
  createFilter((filters) => {
    const includesMissing = filters[switchKey] === true;
    if (includesMissing && !hasBound(filters[key])) return undefined;
    const test = hasBound(filters[key]) ? createRangeTest(filters[key], { min: 0, max: Infinity }) : () => true;
    return (bottle) => {
      const amount = Number(bottle[key] ?? 0);
      return (includesMissing || amount !== 0) && test(amount);
    };
  });

export const getLocationBin = ({ location, bin }: { location?: string; bin?: string }) =>
  `${location || NO_LOCATION_LABEL}${LOCATION_BIN_DELIMITER}${bin || NO_BIN_LABEL}`;

const filterPendingBottles = createFilter((filters) =>
  filters.includePendingDeliveries === false ? (bottle) => bottle.bottleState !== BottleState.PENDING : undefined,
);

const filterRegion = isOneOf('region', (bottle) => bottle.region);
const filterVariety = isOneOf('variety', (bottle) => bottle.masterVarietal);
const filterProducer = isOneOf('producer', (bottle) => bottle.producer);
const filterType = isOneOf('type', (bottle) => bottle.type);
const filterCountry = isOneOf('country', (bottle) => bottle.country);
const filterSubRegion = isOneOf('subRegion', (bottle) => bottle.subRegion);
const filterAppellation = isOneOf('appellation', (bottle) => bottle.appellation);
export const filterSize = isOneOf('bottleSize', (bottle) => bottle.size);
const filterStore = isOneOf('store', (bottle) => bottle.storeName);
export const filterLocationBin = isOneOf('locationBin', getLocationBin);

export const filterPrice = isWithinAmounts('price', 'includeMissingPrice');
export const filterValue = isWithinAmounts('value', 'includeMissingValue');

export const filterPurchaseDate = isWithinDates('purchaseDate', (bottle) => bottle.purchaseDate);
const filterConsumptionDate = isWithinDates('consumedDate', (bottle) => bottle.consumptionDate);
export const filterDeliveryDate = isWithinDates('deliveryDate', (bottle) => bottle.deliveryDate);

export const filterVintage = createFilter((filters) => {
  const includesNV = filters.includeNV === true;
  if (includesNV && !hasBound(filters.vintage)) return undefined;
  const test = hasBound(filters.vintage) ? createRangeTest(filters.vintage, { min: 0, max: 9999 }) : () => true;
  return ({ vintage }) => (includesNV || vintage !== NON_VINTAGE) && test(vintage);
});

const filterDrinkDates = createFilter((filters) => {
  if (!hasBound(filters.drinkDates)) return undefined;
  const test = createRangeTest(filters.drinkDates, { min: 0, max: 9999 });
  return ({ beginConsume }) => Boolean(beginConsume) && test(parseInt(String(beginConsume), 10));
});

const SCORES = { min: 0, max: 100 };

const filterCommunityScore = createFilter((filters) => {
  const includesUnrated = filters.includeNonRated === true;
  if (includesUnrated && !hasBound(filters.communityScore)) return undefined;
  const test = createRangeTest(filters.communityScore, SCORES);
  return ({ cScore }) => (cScore ? test(Number(cScore)) : includesUnrated);
});

const filterPersonalScore = createFilter((filters) => {
  const includesUnrated = filters.includeNonPersonalRated === true;
  if (includesUnrated && !hasBound(filters.personalScore)) return undefined;
  const test = createRangeTest(filters.personalScore, SCORES);
  return ({ pScore }) => {
    if (!pScore) return includesUnrated;
    const { min, max } = getPersonalScoreRange(pScore);
    return Boolean((min && test(min)) || (max && test(max)));
  };
});

const filteriWines = createFilter(({ iWines }) => {
  if (!iWines?.length) return undefined;
  const allowed = new Set(iWines);
  return ({ iWine }) => allowed.has(iWine);
});

/** Switches such as `includeNV` have no separate filter: the filter of their range reads them. */
const bottleFilters: Record<Exclude<FilterKey, WineFilterKey | RangeSwitchKey>, Filter<CellarBottle>> = {
  includePendingDeliveries: filterPendingBottles,
  region: filterRegion,
  value: filterValue,
  variety: filterVariety,
  vintage: filterVintage,
  producer: filterProducer,
  type: filterType,
  drinkDates: filterDrinkDates,
  locationBin: filterLocationBin,
  country: filterCountry,
  consumedDate: filterConsumptionDate,
  deliveryDate: filterDeliveryDate,
  subRegion: filterSubRegion,
  appellation: filterAppellation,
  price: filterPrice,
  communityScore: filterCommunityScore,
  purchaseDate: filterPurchaseDate,
  bottleSize: filterSize,
  store: filterStore,
  iWines: filteriWines,
  personalScore: filterPersonalScore,
};

const bottleFilterFunctions: readonly Filter<CellarBottle>[] = Object.values(bottleFilters);

/** The bottles that pass all filters; the list itself when no filter is set. */
export const filterBottles = (bottles: readonly CellarBottle[], filters: ScopeFilters) =>
  applyFilters(bottles, bottleFilterFunctions, filters);
