import { BottleState } from '@/constants/bottles';

import type { CellarBottle } from './cellarBottle';

/** Each has a bit of its own, by which a wine tells in which of them it has bottles. */
const createPart = (bit: number) => ({ bit, bottles: [] as CellarBottle[], wines: 0, value: 0, price: 0 });

/**
 * The bottles by their state with what they add up to. All of it is needed after each change of a bottle, and takes one
 * pass: the phones' engine is slow to read such large records.
 */
export function surveyBottles(bottles: readonly CellarBottle[]) {
  const cellar = createPart(1);
  const pending = createPart(2);
  const consumed = createPart(4);
  const others = createPart(8);
  const cellarAndPending = createPart(cellar.bit | pending.bit);
  const bitsOfWines = new Map<number, number>();

  for (const bottle of bottles) {
    const { bottleState, iWine } = bottle;
    let part = others;
    if (bottleState === BottleState.IN_MY_CELLAR) part = cellar;
    else if (bottleState === BottleState.PENDING) part = pending;
    else if (bottleState === BottleState.CONSUMED) part = consumed;

    part.bottles.push(bottle);
    part.value += Number(bottle.value) || 0;
    part.price += Number(bottle.price) || 0;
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
