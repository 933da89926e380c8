import type { EntityState } from '@reduxjs/toolkit';

import type { CellarBottle } from './cellarBottle';
import { keepUnchangedBottles } from './keepUnchangedBottles';
import { toRecords } from './toRecords';

type Bottles = EntityState<CellarBottle, number>;

/**
 * The member's bottles after an answer of the service; the same object when it says nothing new. Only a complete answer
 * tells which bottles are gone.
 */
export function takeOverBottles(
  known: Bottles,
  answer: readonly CellarBottle[],
  { isComplete }: { isComplete: boolean },
): Bottles {
  const { ids, entities } = known;
  const bottles = keepUnchangedBottles(entities, answer);
  const saysNothingNew = bottles.every((bottle) => entities[bottle.iBottle] === bottle);
  if (saysNothingNew && (!isComplete || bottles.length === ids.length)) return known;
  const others = isComplete ? [] : ids.map((id) => entities[id] as CellarBottle);
  return toRecords([...others, ...bottles], ({ iBottle }) => iBottle);
}
