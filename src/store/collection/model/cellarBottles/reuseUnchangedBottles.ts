import { CELLAR_BOTTLE_FIELDS, type CellarBottle } from './cellarBottle';

const isSame = (a: CellarBottle, b: CellarBottle) => {
  if (a === b) return true;
  for (const field of CELLAR_BOTTLE_FIELDS) if (a[field] !== b[field]) return false;
  return true;
};

/**
 * Reuses the bottles in the store that haven't changed, so that nothing that depends on them is stored, computed or
 * rendered again. Catches what `readBottleRow` misses, such as rows without `Wine`.
 */
export const reuseUnchangedBottles = (
  existing: Readonly<Record<number, CellarBottle | undefined>>,
  fresh: readonly CellarBottle[],
): CellarBottle[] =>
  fresh.map((bottle) => {
    const old = existing[bottle.iBottle];
    return old && isSame(old, bottle) ? old : bottle;
  });
