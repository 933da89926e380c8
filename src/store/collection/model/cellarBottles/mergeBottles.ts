import { listRecords, toRecords, type Records } from '@/utils/records';

import type { CellarBottle } from './cellarBottle';
import { keepUnchangedBottles } from './keepUnchangedBottles';

type Bottles = Records<CellarBottle>;

type Answer = {
  Results: readonly CellarBottle[];
  unreadable?: readonly number[];
};

/**
 * Merges a response into the member's bottles. Returns `known` itself if nothing has changed. Bottles are only removed
 * if the response is about all of them.
 */
export function mergeBottles(
  known: Bottles,
  { Results, unreadable = [] }: Answer,
  { isAboutAll }: { isAboutAll: boolean },
): Bottles {
  const { ids, entities } = known;
  const bottles = keepUnchangedBottles(entities, Results);
  const kept = isAboutAll ? unreadable.flatMap((id) => entities[id] ?? []) : listRecords(known);
  const areAllKnown = bottles.every((bottle) => entities[bottle.iBottle] === bottle);
  if (areAllKnown && (!isAboutAll || kept.length + bottles.length === ids.length)) return known;
  return toRecords([...kept, ...bottles], ({ iBottle }) => iBottle);
}
