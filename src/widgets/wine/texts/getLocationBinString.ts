import { readLocation } from '@/store/collection/model/bottleForms/commonValues';
import { sortListAlphanumerically } from '@/store/collection/model/sortListAlphanumerically';

type Place = { location?: string; bin?: string };

/** "Cellar (B2, B10), Fridge"; bins without a location come first. Undefined without any places. */
export function getLocationBinString(places: readonly Place[] | null = []): string | undefined {
  if (!places?.length) return undefined;

  const binsByLocation = new Map<string, Set<string>>();
  for (const { location, bin } of places) {
    const name = readLocation(location);
    if (!name && !bin) continue;
    const bins = binsByLocation.get(name) ?? new Set();
    if (bin) bins.add(bin);
    binsByLocation.set(name, bins);
  }

  return [...binsByLocation]
    .sort(([a], [b]) => sortListAlphanumerically(a, b))
    .map(([location, bins]) => {
      const list = bins.size ? `(${[...bins].sort(sortListAlphanumerically).join(', ')})` : '';
      return [location, list].filter(Boolean).join(' ');
    })
    .join(', ');
}
