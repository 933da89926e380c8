import { drinkabilityRow } from '@/api/records/bottle';
import type { Persistence } from '@/store/persistence/persisted';
import type { Collection } from '@/store/persistence/storedCollection';
import { storedRecord } from '@/utils/answers/reading';

import { migrateCellar } from './cellarMigrations';
import type { MyCellarState } from '../cellarSlice';
import { CELLAR_BOTTLE_FIELDS, type CellarBottle } from '../model/cellarBottles/cellarBottle';

/** What sets one bottle of a wine apart from another; the other fields all bottles of a wine repeat. */
const own: (keyof CellarBottle)[] = [
  'iBottle',
  'bottleState',
  'iPurchase',
  'shortType',
  'consumptionDate',
  'consumptionNote',
  'barcode',
  'currency',
  'exchangeRate',
  'value',
  'price',
  'nativePrice',
  'nativePriceCurrency',
  'menuPrice',
  'size',
  'sortSize',
  'storeName',
  'purchaseDate',
  'deliveryDate',
  'location',
  'bin',
  'binSort',
  'iConsumptionType',
  'consumptionType',
  'cLabels',
  'barcodePrinted',
  'purchaseNote',
  'bottleNote',
];

export const cellarCollections: Record<string, Collection> = {
  bottles: {
    id: 'iBottle',
    chunkBy: 'iWine',
    fields: { own, shared: CELLAR_BOTTLE_FIELDS.filter((field) => !own.includes(field)) },
  },
};

export const cellarPersistence: Persistence<MyCellarState> = {
  key: 'mycellar',
  version: 16,
  migrate: migrateCellar,
  fields: { drinkability: storedRecord(drinkabilityRow.fields) },
  blacklist: ['query', 'labelSearchResult', 'barcodeSearchResult', 'reportRequest'],
};
