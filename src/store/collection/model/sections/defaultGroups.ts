import { NON_VINTAGE } from '@/constants/bottles';
import { FLOAT_LAST_ASC } from '@/constants/locations';
import { defineMessages } from '@/utils/defineMessages';
import { formatVintage } from '@/utils/formatVintage';

import { getPersonalScoreRange } from '../getPersonalScoreRange';
import type { CollectionSortKey } from '../scopes';
import type { CollectionWine } from '../wines/collectionWine';
import {
  sortWineByCommunityScore,
  sortWineByConsumedDate,
  sortWineByDeliveryDate,
  sortWineByDrinkability,
  sortWineByPersonalScore,
  sortWineByPrice,
  sortWineByPurchasedDate,
  sortWineByValue,
  sortWineByVintageAndNameOnEqualPersonalScore,
  sortWinesByVintageAndNameIfEqual,
  sortWinesByVintageAndNameOnEqualCommunityScore,
} from '../wines/sortWines';
import { type Grouping, groupWines, NOT_AVAILABLE, WINES_STAY_ASCENDING } from './groupWines';
import { groupByLocation } from './groupByLocation';
import { groupByMonth } from './groupByMonth';
import { createScoreHeader, getScoreGrouping } from './scoreGrouping';

const messages = defineMessages({
  drinkNow: { defaultMessage: '100> Drink now', id: '4LVxsMRJ' },
  drinkFaster: { defaultMessage: '0-100 Drink faster', id: 'iNq0foTV' },
  drinkSlower: { defaultMessage: '<0 Drink slower', id: 'QkMBlJa2' },
  na: { defaultMessage: 'N/A', id: 'PW+sL4vF' },
});

const byNameIfEqual = (field: keyof CollectionWine) => (a: CollectionWine, b: CollectionWine) =>
  sortWinesByVintageAndNameIfEqual(field, a, b);

const groupBySize: Grouping = (input) => {
  const labels = new Map<string, string>();
  const getKey = ({ sortSize, size = '' }: CollectionWine) => {
    const key = String(sortSize ?? '');
    if (!labels.has(key)) labels.set(key, size);
    return key;
  };
  return groupWines(input, getKey, {
    ...WINES_STAY_ASCENDING,
    numericHeaderSort: true,
    formatHeader: (key) => labels.get(key) ?? '',
  });
};

const createScoreGrouping =
  (readScore: (wine: CollectionWine) => number, options: Parameters<typeof groupWines>[2]): Grouping =>
  (input) => {
    const { sortOrder = 'asc', formatMessage } = input;
    const bands = new Map<number, string>();
    const getBand = (wine: CollectionWine) => {
      const score = readScore(wine);
      const band = bands.get(score) ?? getScoreGrouping(score, sortOrder, formatMessage);
      bands.set(score, band);
      return band;
    };
    return groupWines(input, getBand, { ...options, formatHeader: createScoreHeader(sortOrder, formatMessage) });
  };

const NO_YEAR = 9999;

/** Wines without the year come last in either direction. */
const createYearGrouping =
  (field: 'beginConsume' | 'endConsume'): Grouping =>
  (input) => {
    const keyWithoutYear = input.sortOrder === 'desc' ? 0 : NO_YEAR;
    return groupWines(input, ({ [field]: year = NO_YEAR }) => (year === NO_YEAR ? keyWithoutYear : year), {
      ...WINES_STAY_ASCENDING,
      formatHeader: (year) => (year === '0' || year === String(NO_YEAR) ? NOT_AVAILABLE : year),
    });
  };

const DRINKABILITY_HEADERS: Record<string, keyof typeof messages> = {
  '-1': 'drinkSlower',
  '0': 'drinkFaster',
  '1': 'drinkNow',
};

const groupByDrinkability: Grouping = (input) => {
  const keyWithoutScore = input.sortOrder === 'desc' ? -10 : 10;
  const getKey = ({ drinkability }: CollectionWine) => {
    if (!drinkability) return keyWithoutScore;
    if (drinkability < 0) return -1;
    return drinkability < 100 ? 0 : 1;
  };
  return groupWines(input, getKey, {
    sortFunction: sortWineByDrinkability,
    sortFunctionAfterOrder: byNameIfEqual('drinkability'),
    numericHeaderSort: true,
    formatHeader: (key) => input.formatMessage(messages[DRINKABILITY_HEADERS[key] ?? 'na']),
  });
};

const withoutHeader = () => '';

/** Emoji take two units of a text; half of one can't be shown. */
const getFirstLetter = (text: string) => (text ? String.fromCodePoint(text.codePointAt(0) as number) : '');

/** The sections of a list by its sort key. "all" has no entry: it is `allWines`. */
export const defaultGroups: Record<Exclude<CollectionSortKey, 'all'> | 'allWines', Grouping> = {
  allWines: (input) => groupWines(input, ({ sortWine = '' }) => getFirstLetter(sortWine)),
  location: groupByLocation,
  size: groupBySize,
  quantity: (input) =>
    groupWines(input, ({ quantity }) => quantity || 0, {
      ...WINES_STAY_ASCENDING,
      numericHeaderSort: true,
    }),
  personalScore: createScoreGrouping(({ myScore }) => getPersonalScoreRange(myScore).min ?? 0, {
    sortFunction: sortWineByPersonalScore,
    sortFunctionAfterOrder: sortWineByVintageAndNameOnEqualPersonalScore,
  }),
  communityScore: createScoreGrouping(({ communityScore }) => Number(communityScore) || 0, {
    sortFunction: sortWineByCommunityScore,
    sortFunctionAfterOrder: sortWinesByVintageAndNameOnEqualCommunityScore,
  }),
  beginConsume: createYearGrouping('beginConsume'),
  endConsume: createYearGrouping('endConsume'),
  price: (input) =>
    groupWines(input, withoutHeader, { sortFunction: sortWineByPrice, sortFunctionAfterOrder: byNameIfEqual('price') }),
  value: (input) =>
    groupWines(input, withoutHeader, { sortFunction: sortWineByValue, sortFunctionAfterOrder: byNameIfEqual('value') }),
  producer: (input) => groupWines(input, ({ producer }) => producer || NOT_AVAILABLE, WINES_STAY_ASCENDING),
  region: (input) =>
    groupWines(
      input,
      ({ region }) => region || NOT_AVAILABLE,
      { ...WINES_STAY_ASCENDING, formatSubheader: (key) => (key === FLOAT_LAST_ASC ? NOT_AVAILABLE : key) },
      ({ subRegion }) => (subRegion && subRegion !== 'Unknown' ? subRegion : FLOAT_LAST_ASC),
    ),
  variety: (input) =>
    groupWines(
      input,
      ({ type }) => type || NOT_AVAILABLE,
      WINES_STAY_ASCENDING,
      ({ varietal }) => varietal || NOT_AVAILABLE,
    ),
  vintage: (input) => groupWines(input, ({ vintage }) => formatVintage(vintage || NON_VINTAGE), WINES_STAY_ASCENDING),
  store: (input) => groupWines(input, ({ storeName }) => storeName?.trim() || 'Unknown', WINES_STAY_ASCENDING),
  purchaseDate: groupByMonth('purchaseDate', {
    sortFunction: sortWineByPurchasedDate,
    sortFunctionAfterOrder: byNameIfEqual('purchaseDate'),
  }),
  consumedDate: groupByMonth('consumedDate', { sortFunction: sortWineByConsumedDate }),
  deliveryDate: groupByMonth('deliveryDate', {
    sortFunction: sortWineByDeliveryDate,
    sortFunctionAfterOrder: byNameIfEqual('deliveryDate'),
  }),
  drinkability: groupByDrinkability,
};
