import { BottleState } from '@/constants/bottles';

import { memoizePerList } from '../memoizePerList';
import type { CellarBottle } from './cellarBottle';

/** Each state has its own bit, which marks the wines that have bottles in it. */
const createPart = (bit: number) => ({ bit, bottles: [] as CellarBottle[], wines: 0, value: 0, price: 0 });

/** A small copy: Hermes is many times slower at reading objects with more than 64 fields, such as the bottles. */
const readFacts = (bottle: CellarBottle) => ({
  bottle,
  bottleState: bottle.bottleState,
  iWine: bottle.iWine,
  value: Number(bottle.value) || 0,
  price: Number(bottle.price) || 0,
});

type Facts = ReturnType<typeof readFacts>;

let latest: readonly Facts[] = [];

/** Reuses the facts of unchanged bottles at the same index: after a change these are most of them. */
function readAll(bottles: readonly CellarBottle[]): readonly Facts[] {
  const previous = latest;
  latest = bottles.map((bottle, index) => {
    const cached = previous[index];
    return cached?.bottle === bottle ? cached : readFacts(bottle);
  });
  return latest;
}

function summarizeAll(bottles: readonly CellarBottle[]) {
  const cellar = createPart(1);
  const pending = createPart(2);
  const consumed = createPart(4);
  const others = createPart(8);
  const cellarAndPending = createPart(cellar.bit | pending.bit);
  const bitsOfWines = new Map<number, number>();

  for (const { bottle, bottleState, iWine, value, price } of readAll(bottles)) {
    let part = others;
    if (bottleState === BottleState.IN_MY_CELLAR) part = cellar;
    else if (bottleState === BottleState.PENDING) part = pending;
    else if (bottleState === BottleState.CONSUMED) part = consumed;

    part.bottles.push(bottle);
    part.value += value;
    part.price += price;
    const isUnconsumed = (part.bit & cellarAndPending.bit) !== 0;
    if (isUnconsumed) cellarAndPending.bottles.push(bottle);

    const bits = bitsOfWines.get(iWine) ?? 0;
    if (bits & part.bit) continue;
    bitsOfWines.set(iWine, bits | part.bit);
    part.wines += 1;
    if (isUnconsumed && !(bits & cellarAndPending.bit)) cellarAndPending.wines += 1;
  }

  cellarAndPending.value = cellar.value + pending.value;
  cellarAndPending.price = cellar.price + pending.price;
  return { all: { bottles, wines: bitsOfWines.size }, cellar, pending, cellarAndPending, consumed };
}

/** The bottles by state, with their totals. Computed in one pass, because all of it is needed after each change. */
export const summarizeBottles = memoizePerList(summarizeAll);
