import { NON_VINTAGE } from '@/constants/bottles';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { readCalendarDay } from '@/store/collection/model/filters/ranges';
import type { FilterKey, RangeFilterKey } from '@/store/collection/model/filters/scopeFilters';
import { getPersonalScoreRange } from '@/store/collection/model/getPersonalScoreRange';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

type Value = number | string | undefined | null;
type Extremes = { min?: number | string; max?: number | string };

const NO_YEAR = 9999;

const readScores = ({ myScore }: CollectionWine) => Object.values(getPersonalScoreRange(myScore));
/** The bottles of a card may differ in these values, and the filter checks each bottle. */
const ofBottles = (read: (bottle: CellarBottle) => Value) => (wine: CollectionWine) => wine.bottles.map(read);
const daysOf = (read: (bottle: CellarBottle) => string | undefined) =>
  ofBottles((bottle) => readCalendarDay(read(bottle)));

const hasValue = (value: Value) => value !== undefined && value !== null;

type Source = { read: (wine: CollectionWine) => Value[]; counts?: (value: Value) => boolean; decimals?: number };

const sources: Record<RangeFilterKey, Source> = {
  quantity: { read: ({ quantity }) => [quantity] },
  personalScore: { read: readScores, counts: hasValue },
  communityScore: { read: ({ communityScore }) => [communityScore], decimals: 1 },
  drinkability: { read: ({ drinkability }) => [drinkability], counts: hasValue, decimals: 2 },
  drinkDates: { read: ({ beginConsume }) => [beginConsume === NO_YEAR ? undefined : beginConsume] },
  vintage: { read: ({ vintage }) => [vintage === NO_YEAR || vintage === NON_VINTAGE ? undefined : vintage] },
  price: { read: ofBottles(({ price }) => price), decimals: 2 },
  value: { read: ofBottles(({ value }) => value), decimals: 2 },
  purchaseDate: { read: daysOf(({ purchaseDate }) => purchaseDate) },
  deliveryDate: { read: daysOf(({ deliveryDate }) => deliveryDate) },
  consumedDate: { read: daysOf(({ consumptionDate }) => consumptionDate) },
};

const isRange = (key: FilterKey): key is RangeFilterKey => key in sources;

const round = (value: number, decimals: number) => Number(value.toFixed(decimals));

/** Never exceeds the value, which must pass the filter when this is its lower bound. */
function roundDown(value: number, decimals: number) {
  const rounded = round(value, decimals);
  return rounded > value ? round(rounded - 10 ** -decimals, decimals) : rounded;
}

/** The smallest and the largest value of a range filter among the given wines. */
export function getShownExtremes(key: FilterKey, wines: readonly CollectionWine[]): Extremes {
  if (!isRange(key)) return {};
  const { read, counts = Boolean, decimals } = sources[key];
  let min: Value;
  let max: Value;
  for (const wine of wines) {
    for (const value of read(wine)) {
      if (!counts(value)) continue;
      if (!hasValue(min) || value! < min!) min = value;
      if (!hasValue(max) || value! > max!) max = value;
    }
  }
  if (typeof min !== 'number' || typeof max !== 'number' || decimals === undefined) {
    return { min: min ?? undefined, max: max ?? undefined };
  }
  return { min: roundDown(min, decimals), max: round(max, decimals) };
}
