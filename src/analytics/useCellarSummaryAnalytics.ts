import { selectCellarSummary } from '@/store/collection/cellarSelectors';
import { store, useAppSelector } from '@/store/store';

const describe = ({ Wines, Bottles, Value }: ReturnType<typeof selectCellarSummary>) => ({
  userCurrentWineCount: Wines || 0,
  userCurrentBottleCount: Bottles || 0,
  userCurrentCellarValue: Value || 0,
});

export const useCellarSummaryAnalytics = () => describe(useAppSelector(selectCellarSummary));

/** Reads the figures when the event is sent: in a list, the hook would re-render every tile when they change. */
export const readCellarSummaryAnalytics = () => describe(selectCellarSummary(store.getState()));
