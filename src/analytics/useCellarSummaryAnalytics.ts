import { selectCellarSummary } from '@/store/collection/cellarSelectors';
import { store, useAppSelector } from '@/store/store';

/** Several screens add these figures to their events. */
const describe = ({ Wines, Bottles, Value }: ReturnType<typeof selectCellarSummary>) => ({
  userCurrentWineCount: Wines || 0,
  userCurrentBottleCount: Bottles || 0,
  userCurrentCellarValue: Value || 0,
});

export const useCellarSummaryAnalytics = () => describe(useAppSelector(selectCellarSummary));

/** For lists of tiles, as the event is sent: with the hook each bottle would draw all of them anew. */
export const readCellarSummaryAnalytics = () => describe(selectCellarSummary(store.getState()));
