import { selectBottlesByIds } from '@/store/collection/bottlesSlice';
import { useAppSelector } from '@/store/store';
import { useLoadBottles } from '@/widgets/bottles/useLoadBottles';

type BottlesByIds = { wineId: number; bottleIds: readonly number[] };

/** Fetches all of the wine's bottles on mount if one of the given ones is missing, as after a reload. */
export function useBottlesByIds({ wineId, bottleIds }: BottlesByIds) {
  const bottles = useAppSelector((state) => selectBottlesByIds(state, bottleIds));
  return { bottles, ...useLoadBottles(wineId, bottles.length < bottleIds.length) };
}
