import { BottleState } from '@/constants/bottles';

import type { CellarBottle } from './cellarBottle';

type Part = 'all' | 'cellar' | 'pending' | 'cellarAndPending' | 'consumed';

const PARTS: Record<BottleState, Part[]> = {
  [BottleState.IN_MY_CELLAR]: ['all', 'cellar', 'cellarAndPending'],
  [BottleState.PENDING]: ['all', 'pending', 'cellarAndPending'],
  [BottleState.CONSUMED]: ['all', 'consumed'],
};

const createPart = () => ({ bottles: [] as CellarBottle[], wines: new Set<number>(), value: 0, price: 0 });

/** The bottles by their state with what they add up to, in one pass: it is needed after each change of a bottle. */
export function surveyBottles(bottles: readonly CellarBottle[]): Record<Part, ReturnType<typeof createPart>> {
  const survey = {
    all: createPart(),
    cellar: createPart(),
    pending: createPart(),
    cellarAndPending: createPart(),
    consumed: createPart(),
  };
  for (const bottle of bottles) {
    const { bottleState, iWine } = bottle;
    const value = Number(bottle.value) || 0;
    const price = Number(bottle.price) || 0;
    for (const name of PARTS[bottleState] ?? ['all']) {
      const part = survey[name];
      part.bottles.push(bottle);
      part.wines.add(iWine);
      part.value += value;
      part.price += price;
    }
  }
  return survey;
}
