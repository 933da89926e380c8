import { NON_VINTAGE } from '@/constants/bottles';
import { FLOAT_LAST_ASC } from '@/constants/locations';
import { defineMessages } from '@/utils/defineMessages';
import { formatVintage } from '@/utils/texts/formatVintage';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import type { CollectionSortKey } from '../scopes';
import type { CollectionWine } from '../wines/collectionWine';
import { groupByLocation } from './groupByLocation';
import { groupByMonth } from './groupByMonth';
import { type Grouping, groupWines, NOT_AVAILABLE, WINES_STAY_ASCENDING } from './groupWines';
import { createScoreHeader, getScoreGrouping } from './scoreGrouping';

const messages = defineMessages({
  drinkNow: { defaultMessage: '100> Drink now', id: '4LVxsMRJ' },
  drinkFaster: { defaultMessage: '0-100 Drink faster', id: 'iNq0foTV' },
  drinkSlower: { defaultMessage: '<0 Drink slower', id: 'QkMBlJa2' },
  na: { defaultMessage: 'N/A', id: 'PW+sL4vF' },
});

const toNumber = (value: unknown) => Number(value) || 0;

const groupBySize: Grouping = (input) => {
  const labels = new Map<string, string>();
  const getKey = ({ sortSize, size = '' }: CollectionWine) => {
    const key = String(sortSize);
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
  (readScore: (wine: CollectionWine) => number): Grouping =>
  (input) => {
    const { sortOrder = 'asc', formatMessage } = input;
    const bands = new Map<number, string>();
    const getBand = (wine: CollectionWine) => {
      const score = readScore(wine);
      const band = bands.get(score) ?? getScoreGrouping(score, sortOrder, formatMessage);
      bands.set(score, band);
      return band;
    };
    return groupWines(input, getBand, { sortBy: readScore, formatHeader: createScoreHeader(sortOrder, formatMessage) });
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
    sortBy: ({ drinkability }) => drinkability ?? -Number.MAX_VALUE,
    numericHeaderSort: true,
    formatHeader: (key) => input.formatMessage(messages[DRINKABILITY_HEADERS[key] ?? 'na']),
  });
};

const withoutHeader = () => '';

/** Emoji take two UTF-16 units, and half of one can't be shown. */
const getFirstLetter = (text: string) => (text ? String.fromCodePoint(text.codePointAt(0) as number) : '');

/** Groupings by sort key. "all" has no entry: it is `allWines`. */
export const defaultGroups: Record<Exclude<CollectionSortKey, 'all'> | 'allWines', Grouping> = {
  allWines: (input) => groupWines(input, ({ sortWine = '' }) => getFirstLetter(decodeHtmlEntities(sortWine))),
  location: groupByLocation,
  size: groupBySize,
  quantity: (input) =>
    groupWines(input, ({ quantity }) => quantity, {
      ...WINES_STAY_ASCENDING,
      numericHeaderSort: true,
    }),
  /** The lower end of "88-91". */
  personalScore: createScoreGrouping(({ myScore = '' }) => parseInt(myScore, 10) || 0),
  communityScore: createScoreGrouping(({ communityScore }) => toNumber(communityScore)),
  beginConsume: createYearGrouping('beginConsume'),
  endConsume: createYearGrouping('endConsume'),
  price: (input) => groupWines(input, withoutHeader, { sortBy: ({ price }) => toNumber(price) }),
  value: (input) => groupWines(input, withoutHeader, { sortBy: ({ value }) => toNumber(value) }),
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
  purchaseDate: groupByMonth('purchaseDate'),
  consumedDate: groupByMonth('consumedDate'),
  deliveryDate: groupByMonth('deliveryDate'),
  drinkability: groupByDrinkability,
};
