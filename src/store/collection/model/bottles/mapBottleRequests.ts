import type {
  AddBottlesPayload,
  ConsumeInCellarPayload,
  ConsumeNotInCellarPayload,
  UpdateBottlesPayload,
} from '@/api/records/bottlePayloads';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import { type ConsumptionTypeInfo, getConsumptionTypeForKey } from '@/constants/consumptionTypes';

import type { Bottle, BottleChange } from './bottle';
import { getCost, omitNil } from './bottleChanges';

// After a request the store is updated from its payload, without refetching the bottles.

const BARCODE_LENGTH = 10;

export function mapAddBottleToBottle(payload: AddBottlesPayload, id: number, iWine: number): Bottle {
  const { iSize, Size, SortSize } = getBottleSizeFromiSize(payload.iSize);
  return {
    iBottle: Number(id),
    iWine,
    iSize,
    Size,
    SortSize,
    Location: payload.location,
    Bin: payload.bin,
    StoreName: payload.storeName,
    BottleNote: payload.bottleNote,
    PurchaseNote: payload.purchaseNote,
    PurchaseDate: payload.purchaseDate,
    DeliveryDate: payload.deliveryDate || payload.purchaseDate,
    BottleCost: payload.bottleCost ?? 0,
    BottleCostCurrency: payload.bottleCostCurrency,
    Currency: payload.bottleCostCurrency,
    BottleState: payload.deliveryState === 'delivered' ? BottleState.IN_MY_CELLAR : BottleState.PENDING,
    Barcode: String(id).padStart(BARCODE_LENGTH, '0'),
  };
}

const getKind = (key: number | undefined, fallback: ConsumptionTypeKey) =>
  (getConsumptionTypeForKey(key) ?? getConsumptionTypeForKey(fallback)) as ConsumptionTypeInfo;

export function mapConsumeCellarBottleToBottle(iWine: number, payload: ConsumeInCellarPayload): Bottle[] | undefined {
  const kind = getKind(payload.consumptionType, ConsumptionTypeKey.DRANK_FROM_CELLAR);
  return payload.inventory?.map((iBottle) => ({
    iBottle,
    iWine,
    BottleState: BottleState.CONSUMED,
    ConsumptionDate: payload.consumptionDate,
    ConsumptionNote: payload.consumptionNote,
    ConsumptionRevenue: payload.consumptionRevenue,
    ConsumptionRevenueCurrency: payload.consumptionRevenueCurrency,
    ...kind,
  }));
}

export function mapConsumedNonCellarBottleToBottle(
  record: ConsumeNotInCellarPayload & Pick<Bottle, 'iBottle' | 'iWine'>,
): Bottle {
  const { iBottle, iWine, iSize, consumptionType, consumptionDate } = record;
  const { Size, SortSize } = getBottleSizeFromiSize(iSize);
  const { ConsumptionType, ShortType } = getKind(consumptionType, ConsumptionTypeKey.HAD_A_TASTE);
  const currency = record.bottleCostCurrency || record.consumptionRevenueCurrency;
  return {
    iBottle,
    iInventory: iBottle,
    iWine,
    iSize,
    Size,
    SortSize,
    BottleCost: record.bottleCost ?? 0,
    BottleCostCurrency: currency,
    Currency: currency,
    BottleState: BottleState.CONSUMED,
    ConsumptionDate: consumptionDate,
    PurchaseDate: consumptionDate,
    DeliveryDate: consumptionDate,
    ConsumptionNote: record.consumptionNote,
    StoreName: consumptionType === ConsumptionTypeKey.RESTAURANT_PURCHASE ? 'Restaurant' : 'Tasted',
    Barcode: `0${iBottle}`,
    iConsumptionType: consumptionType,
    ConsumptionType,
    ShortType,
  };
}

/** The same changes for each bottle of the request. Fields that the request omits stay unchanged. */
export function processUpdatedBottles(payload: UpdateBottlesPayload): BottleChange[] {
  const isPending = payload.deliveryState === 'pending';
  const size = payload.iSize ? getBottleSizeFromiSize(payload.iSize) : undefined;
  const changes: Partial<Bottle> = {
    ...size,
    size: size?.Size,
    BottleState: isPending ? BottleState.PENDING : BottleState.IN_MY_CELLAR,
    // Bottles that are pending again have no location and bin.
    Location: isPending ? '' : payload.location,
    Bin: isPending ? '' : payload.bin,
    DeliveryDate: payload.deliveryDate,
    BottleNote: payload.bottleNote,
    PurchaseDate: payload.purchaseDate,
    StoreName: payload.storeName,
    PurchaseNote: payload.purchaseNote,
    ...getCost(payload),
  };
  const definedChanges = omitNil(changes);
  return payload.inventory.map((id) => ({ id, changes: { ...definedChanges } }));
}
