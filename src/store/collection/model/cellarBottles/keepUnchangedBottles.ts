import { CELLAR_BOTTLE_FIELDS, type CellarBottle } from './cellarBottle';

const isSame = (a: CellarBottle, b: CellarBottle) => {
  if (a === b) return true;
  for (const field of CELLAR_BOTTLE_FIELDS) if (a[field] !== b[field]) return false;
  return true;
};

/**
 * Every answer of the service makes all records anew. Those that say what is known already stay the known objects, so
 * that nothing that hangs on them is stored, worked out or drawn again.
 */
export const keepUnchangedBottles = (
  known: Readonly<Record<number, CellarBottle | undefined>>,
  fresh: readonly CellarBottle[],
): CellarBottle[] =>
  fresh.map((bottle) => {
    const old = known[bottle.iBottle];
    return old && isSame(old, bottle) ? old : bottle;
  });
