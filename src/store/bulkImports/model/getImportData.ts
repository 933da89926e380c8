import type { BulkImport } from '@/api/records/bulkImport';
import { BottleState } from '@/constants/bottles';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { isMappedImport } from './importLines';

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;

/** The scope whose texts describe the bottles of a line. */
function getBottleScopeFromBottleState(state?: number): CollectionScope {
  if (state === IN_MY_CELLAR) return 'cellar';
  return state === CONSUMED ? 'consumed' : 'pending';
}

export function getImportData(line: Partial<BulkImport>) {
  const { BottleState: bottleState, Quantity: quantity = 0 } = line;
  const countIn = (state: BottleState) => (bottleState === state ? quantity : 0);
  return {
    ...(isMappedImport(line) && {
      appellation: line.Appellation,
      color: line.Color,
      country: line.Country,
      region: line.Region,
      subRegion: line.SubRegion,
      variety: line.Varietal,
      title: line.WineMap,
    }),
    bottleState,
    deliveryDate: line.DeliveryDate,
    purchaseDate: line.PurchaseDate,
    imageUrl: line.ImageName,
    locations: [{ location: line.Location, bin: line.Bin }],
    price: line.BottleCost || undefined,
    quantity,
    scope: getBottleScopeFromBottleState(bottleState),
    size: line.BottleSize,
    storeName: line.Store,
    vintage: line.Vintage,
    pendingCount: countIn(PENDING),
    consumedCount: countIn(CONSUMED),
    cellarCount: countIn(IN_MY_CELLAR),
  };
}
