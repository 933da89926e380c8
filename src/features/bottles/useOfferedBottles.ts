import type { BottleState } from '@/constants/bottles';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';

/**
 * The bottles for which a form was opened, without those that are in another state by now: the service would refuse
 * them. New ones may not have reached the collection yet; their ids count.
 */
export function useOfferedBottles(bottleIds: readonly number[], ...states: BottleState[]) {
  const held = useAppSelector((state) => selectCellarBottlesByIds(state, bottleIds));
  const others = new Set(held.flatMap((bottle) => (states.includes(bottle.bottleState) ? [] : bottle.iBottle)));
  return {
    ids: bottleIds.filter((id) => id && !others.has(id)),
    bottles: held.filter(({ iBottle }) => !others.has(iBottle)),
  };
}
