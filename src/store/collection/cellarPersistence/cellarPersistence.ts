import { drinkabilityRow } from '@/api/records/bottle';
import type { Persistence } from '@/store/persistence/persisted';
import type { Collection } from '@/store/persistence/storedCollection';
import { storedRecord } from '@/utils/parsing/schema';

import { migrateCellar } from './cellarMigrations';
import type { MyCellarState } from '../cellarSlice';
import { rowFields } from '../model/cellarBottles/cellarBottle';

const listFields = (areOwn: boolean) => rowFields.flatMap(({ to, isOwn }) => (isOwn === areOwn ? to : []));

export const cellarCollections: Record<string, Collection> = {
  bottles: {
    id: 'iBottle',
    chunkBy: 'iWine',
    fields: { own: listFields(true), shared: listFields(false) },
  },
};

export const cellarPersistence: Persistence<MyCellarState> = {
  key: 'mycellar',
  version: 16,
  migrate: migrateCellar,
  fields: { drinkability: storedRecord(drinkabilityRow.fields) },
  blacklist: ['query', 'labelSearchResult', 'barcodeSearchResult', 'reportRequest'],
};
