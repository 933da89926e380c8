import { selectBottlesByIds } from '@/store/collection/bottlesSlice';
import { useAppSelector } from '@/store/store';
import { useLoadBottles } from '@/widgets/bottles/useLoadBottles';

type BottlesByIds = { wineId: number; bottleIds: readonly number[] };

/**
 * Some of the member's bottles of one wine. When the screen opens without the records of all, as after a reload, those
 * of the wine are loaded first.
 */
export function useBottlesByIds({ wineId, bottleIds }: BottlesByIds) {
  const bottles = useAppSelector((state) => selectBottlesByIds(state, bottleIds));
  return { bottles, ...useLoadBottles(wineId, bottles.length < bottleIds.length) };
}
