import type { BulkImport } from '@/api/records/bulkImport';

import { mapBulkImportResponseToBulkImport } from './mapBulkImportResponseToBulkImport';

it.each([
  ['none', undefined],
  ['', undefined],
  ['None', 'None'],
])('reads the location "%s" as %s', (Location, expected) => {
  expect(mapBulkImportResponseToBulkImport({ Location } as BulkImport).Location).toBe(expected);
});
