import type { BulkImport } from '@/api/records/bulkImport';
import { compareTexts } from '@/utils/texts/textOrder';

export const isMappedImport = ({ iWine }: Pick<BulkImport, 'iWine'>) => iWine !== undefined;
export const isUnmappedImport = (line: Pick<BulkImport, 'iWine'>) => !isMappedImport(line);

/** The least certain matches come first, then what was matched without a score or not at all. */
export function sortBulkImports(a: BulkImport, b: BulkImport): number {
  const [scoreOfA, scoreOfB] = [a.PremapScore || 0, b.PremapScore || 0];
  if (scoreOfA && scoreOfB) return scoreOfA - scoreOfB;
  if (scoreOfA || scoreOfB) return scoreOfA ? -1 : 1;
  const field = isMappedImport(a) && isMappedImport(b) ? 'WineMap' : 'UserWine1';
  return compareTexts(a[field] ?? '', b[field] ?? '');
}

type Counts = { numberOfBottles?: number; numberOfWines?: number };

/** Empty if there are no lines. Counts all bottles, but only identified wines. */
export function getBulkImportWineBottleCounts(lines: readonly BulkImport[] = []): Counts {
  if (!lines.length) return {};
  return {
    numberOfBottles: lines.reduce((sum, { Quantity }) => sum + (Quantity ?? 0), 0),
    numberOfWines: new Set(lines.filter(isMappedImport).map(({ iWine }) => iWine)).size,
  };
}
