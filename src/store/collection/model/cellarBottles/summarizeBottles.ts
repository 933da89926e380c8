import { BottleState } from '@/constants/bottles';

import { memoizePerList } from '../memoizePerList';
import type { CellarBottle } from './cellarBottle';

/** Each has a bit of its own, by which a wine tells in which of them it has bottles. */
const createPart = (bit: number) => ({ bit, bottles: [] as CellarBottle[], wines: 0, value: 0, price: 0 });

/** The phones' engine reads records of more than 64 fields, as the bottles are, many times slower than this copy. */
const readFacts = (bottle: CellarBottle) => ({
  bottle,
  bottleState: bottle.bottleState,
  iWine: bottle.iWine,
  value: Number(bottle.value) || 0,
  price: Number(bottle.price) || 0,
});

type Facts = ReturnType<typeof readFacts>;

let latest: readonly Facts[] = [];

/** Most bottles stay in their place when some change, and are read no more. */
function readAll(bottles: readonly CellarBottle[]): readonly Facts[] {
  const former = latest;
  latest = bottles.map((bottle, index) => {
    const known = former[index];
    return known?.bottle === bottle ? known : readFacts(bottle);
  });
  return latest;
}

function surveyAll(bottles: readonly CellarBottle[]) {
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
    const isHeld = (part.bit & cellarAndPending.bit) !== 0;
    if (isHeld) cellarAndPending.bottles.push(bottle);

    const bits = bitsOfWines.get(iWine) ?? 0;
    if (bits & part.bit) continue;
    bitsOfWines.set(iWine, bits | part.bit);
    part.wines += 1;
    if (isHeld && !(bits & cellarAndPending.bit)) cellarAndPending.wines += 1;
  }

  cellarAndPending.value = cellar.value + pending.value;
  cellarAndPending.price = cellar.price + pending.price;
  return { all: { bottles, wines: bitsOfWines.size }, cellar, pending, cellarAndPending, consumed };
}

/** The bottles by their state with what they add up to. All of it is needed after each change of a bottle. */
export const summarizeBottles = memoizePerList(surveyAll);
