import { BottleSizeKey, BottleState, ConsumptionTypeKey, type BottleSizeLabel } from '@/constants/bottles';
import { CONSUMPTION_TYPES } from '@/constants/consumptionTypes';

import type { Viewer } from '../http/api';
import type { ImportLine } from '../store/records';
import { addPurchase, type NewBottle } from './addPurchase';

const NO_PLACE = 'none';

function placeOfLine({ BottleState: state, Location, Bin }: ImportLine) {
  if (state === BottleState.PENDING || !Location || Location === NO_PLACE) return {};
  return { Location, Bin: Bin || undefined };
}

const consumptionOfLine = ({ BottleState: state, ...line }: ImportLine, today: string) =>
  state === BottleState.CONSUMED
    ? {
        iConsumptionType:
          CONSUMPTION_TYPES.find((kind) => kind.ConsumptionType === line.ConsumptionType)?.iConsumptionType ??
          ConsumptionTypeKey.DRANK_FROM_CELLAR,
        ConsumptionDate: line.ConsumptionDate || today,
        ConsumptionNote: line.ConsumptionNote || undefined,
      }
    : {};

export function importLine({ store, iUser, member }: Viewer, line: ImportLine, iWine: number) {
  const purchase = {
    iUser,
    iWine,
    iSize: BottleSizeKey[line.BottleSize as BottleSizeLabel],
    ...(line.BottleCost && {
      BottleCost: line.BottleCost,
      BottleCostCurrency: line.BottleCostCurrency || member.CurrencyCode,
    }),
    PurchaseDate: line.PurchaseDate || undefined,
    PurchaseNote: line.PurchaseNote || undefined,
    StoreName: line.Store || undefined,
  };
  const bottle: NewBottle = {
    BottleState: line.BottleState,
    BottleNote: line.BottleNote || undefined,
    DeliveryDate: line.DeliveryDate || undefined,
    ...placeOfLine(line),
    ...consumptionOfLine(line, store.clock.today()),
  };
  addPurchase(store, purchase, Array<NewBottle>(line.Quantity).fill(bottle));
  store.importLines.remove(line.iBulkImport);
}
