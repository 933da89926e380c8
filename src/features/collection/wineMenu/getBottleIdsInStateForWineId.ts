import type { BottleState } from '@/constants/bottles';
import { store } from '@/store/store';
import { selectBottles } from '@/store/collection/cellarSelectors';

/** Reads the current state, without a subscription. */
const getBottlesFromWineId = (wineId: number) =>
  selectBottles(store.getState()).filter(({ iWine }) => iWine === wineId);

export const getBottleIdsInStateForWineId = (wineId: number, bottleState?: BottleState): number[] =>
  getBottlesFromWineId(wineId)
    // 0 is a state, too: consumed.
    .filter((bottle) => bottleState === undefined || bottle.bottleState === bottleState)
    .map(({ iBottle }) => iBottle);
