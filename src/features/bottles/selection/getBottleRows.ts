import { BottleState } from '@/constants/bottles';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { sortListAlphanumerically } from '@/store/collection/model/sortListAlphanumerically';
import { cutToDay } from '@/utils/isoDates';

type HeaderState = typeof BottleState.IN_MY_CELLAR | typeof BottleState.PENDING;

export type BottleRow =
  { key: string; header: HeaderState; bottle?: undefined } | { key: string; bottle: CellarBottle; header?: undefined };

const SECTIONS: readonly HeaderState[] = [BottleState.IN_MY_CELLAR, BottleState.PENDING];

const compareByPlace = (a: CellarBottle, b: CellarBottle) =>
  sortListAlphanumerically(a.location, b.location) ||
  sortListAlphanumerically(a.bin, b.bin) ||
  // Newest first; undated bottles come last.
  cutToDay(b.purchaseDate).localeCompare(cutToDay(a.purchaseDate));

/** A header and its bottles for each of the included states that has any. */
export const getBottleRows = (bottles: readonly CellarBottle[], states: readonly BottleState[]): BottleRow[] =>
  SECTIONS.filter((state) => states.includes(state)).flatMap((state) => {
    const section = bottles.filter(({ bottleState }) => bottleState === state).sort(compareByPlace);
    if (!section.length) return [];
    return [
      { key: `header${state}`, header: state },
      ...section.map((bottle) => ({ key: String(bottle.iBottle), bottle })),
    ];
  });
