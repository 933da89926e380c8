import { listRecords, toRecords, type Records } from '@/utils/records';

import type { CellarBottle } from './cellarBottle';
import { reuseUnchangedBottles } from './reuseUnchangedBottles';

type Bottles = Records<CellarBottle>;

type BottlesResponse = {
  Results: readonly CellarBottle[];
  unreadable?: readonly number[];
};

/**
 * Merges a response into the member's bottles. Returns `existing` itself if nothing has changed. Bottles are only
 * removed if the response is about all of them.
 */
export function mergeBottles(
  existing: Bottles,
  { Results, unreadable = [] }: BottlesResponse,
  { isAboutAll }: { isAboutAll: boolean },
): Bottles {
  const { ids, entities } = existing;
  const bottles = reuseUnchangedBottles(entities, Results);
  const remaining = isAboutAll ? unreadable.flatMap((id) => entities[id] ?? []) : listRecords(existing);
  const areAllUnchanged = bottles.every((bottle) => entities[bottle.iBottle] === bottle);
  if (areAllUnchanged && (!isAboutAll || remaining.length + bottles.length === ids.length)) return existing;
  return toRecords([...remaining, ...bottles], ({ iBottle }) => iBottle);
}
