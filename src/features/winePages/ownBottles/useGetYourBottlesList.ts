import { weakMapMemoize } from '@reduxjs/toolkit';

import { BottleState } from '@/constants/bottles';
import { selectBottlesByWineId } from '@/store/collection/bottlesSlice';
import { readLocation } from '@/store/collection/model/bottleForms/commonValues';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { sortListAlphanumerically } from '@/store/collection/model/sortListAlphanumerically';
import { useAppSelector } from '@/store/store';
import { compareLaterDayFirst } from '@/utils/isoDates';

const OWNED: number[] = [BottleState.IN_MY_CELLAR, BottleState.PENDING];

function compareByPlace(a: Bottle, b: Bottle) {
  const [codeA = '', codeB = ''] = [a.Barcode, b.Barcode];
  return (
    sortListAlphanumerically(readLocation(a.Location), readLocation(b.Location)) ||
    sortListAlphanumerically(a.Bin, b.Bin) ||
    (b.SortSize ?? 0) - (a.SortSize ?? 0) ||
    Number(codeA < codeB) - Number(codeA > codeB)
  );
}

export const getYourBottlesLists = weakMapMemoize((bottles: readonly Bottle[]) => {
  const inStock = bottles.filter((bottle) => bottle.BottleState === BottleState.IN_MY_CELLAR);
  const pending = bottles.filter((bottle) => bottle.BottleState === BottleState.PENDING);
  const consumed = bottles.filter((bottle) => !OWNED.includes(bottle.BottleState));
  return {
    inStock: inStock.sort(compareByPlace),
    pending: pending.sort((a, b) => compareLaterDayFirst(a.PurchaseDate, b.PurchaseDate)),
    consumed: consumed.sort((a, b) => compareLaterDayFirst(a.ConsumptionDate, b.ConsumptionDate)),
  };
});

export const useGetYourBottlesList = (iWine: number) =>
  getYourBottlesLists(useAppSelector((state) => selectBottlesByWineId(state, iWine)));
