import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { scopedFilterCount, selectCellarFiltersArray } from '@/store/collection/cellarSelectors';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import {
  filterDeliveryDate,
  filterLocationBin,
  filterPrice,
  filterPurchaseDate,
  filterSize,
  filterValue,
} from '@/store/collection/model/filters/bottleFilters';
import { applyFilters } from '@/store/collection/model/filters/filter';
import { useCellarAndPendingBottles } from '@/store/collection/useCellarAndPendingBottles';
import { useAppSelector } from '@/store/store';

const FILTERS = [filterSize, filterLocationBin, filterPrice, filterValue, filterPurchaseDate, filterDeliveryDate];

/** Applies the cellar filters that can tell bottles of the same wine apart. */
function useFilteredCellarBottles(iWine: number) {
  const { bottles } = useCellarAndPendingBottles({ iWine });
  return applyFilters(bottles, FILTERS, useAppSelector(selectCellarFiltersArray));
}

/** The first match if filters are active, the first bottle if all are alike, else `null`: the member has to choose. */
function getDefaultBottleSelection(bottles: readonly CellarBottle[], filterCount = 0) {
  const areAlike = (['location', 'bin', 'size'] as const).every(
    (field) => getCommonText(bottles, field) !== MULTIPLE_BOTTLE_DEFAULT_VALUE,
  );
  return filterCount > 0 || areAlike ? bottles[0]?.iBottle : null;
}

export function useDefaultSelection(iWine: number): number[] {
  const filterCount = useAppSelector(scopedFilterCount);
  const iBottle = getDefaultBottleSelection(useFilteredCellarBottles(iWine), filterCount);
  return iBottle ? [iBottle] : [];
}
