import type { BottleState } from '@/constants/bottles';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';

/**
 * The bottles that a form was opened for, without those that are in another state by now: the service would reject
 * them. Keeps the ids of new bottles, which the collection may not contain yet.
 */
export function useSelectableBottles(bottleIds: readonly number[], ...states: BottleState[]) {
  const stored = useAppSelector((state) => selectCellarBottlesByIds(state, bottleIds));
  const others = new Set(stored.flatMap((bottle) => (states.includes(bottle.bottleState) ? [] : bottle.iBottle)));
  return {
    ids: bottleIds.filter((id) => id && !others.has(id)),
    bottles: stored.filter(({ iBottle }) => !others.has(iBottle)),
  };
}
