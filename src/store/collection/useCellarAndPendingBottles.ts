import { BottleState } from '@/constants/bottles';
import { useAppSelector } from '@/store/store';

import { selectCellarBottlesByWineId } from './cellarSelectors';

/** The wine's bottles that aren't consumed: those in the cellar before pending ones, the latest first. */
export function useCellarAndPendingBottles({ iWine }: { iWine: number }) {
  const all = useAppSelector((state) => selectCellarBottlesByWineId(state, iWine));
  const bottles = all
    .filter(({ bottleState }) => bottleState !== BottleState.CONSUMED)
    .sort((a, b) => b.bottleState - a.bottleState || b.iBottle - a.iBottle);
  return { bottles };
}
