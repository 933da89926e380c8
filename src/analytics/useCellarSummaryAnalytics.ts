import { selectCellarSummary } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';

/** Several screens add these figures to their events. */
export function useCellarSummaryAnalytics() {
  const { Wines, Bottles, Value } = useAppSelector(selectCellarSummary);
  return {
    userCurrentWineCount: Wines || 0,
    userCurrentBottleCount: Bottles || 0,
    userCurrentCellarValue: Value || 0,
  };
}
