import type { BottleState } from '@/constants/bottles';
import { store } from '@/store/store';
import { selectBottles } from '@/store/collection/cellarSelectors';

/** As the store holds them at this moment. */
const getBottlesFromWineId = (wineId: number) =>
  selectBottles(store.getState()).filter(({ iWine }) => iWine === wineId);

/** The ids of the wine's bottles, in any state unless one is given. */
export const getBottleIdsInStateForWineId = (wineId: number, bottleState?: BottleState): number[] =>
  getBottlesFromWineId(wineId)
    // 0 is a state too: consumed.
    .filter((bottle) => bottleState === undefined || bottle.bottleState === bottleState)
    .map(({ iBottle }) => iBottle);
