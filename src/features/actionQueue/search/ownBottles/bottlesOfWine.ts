import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

/** Returns the id if the bottle is one of the wine's. */
export const findBottle = ({ bottles }: CollectionWine, iBottle?: number) =>
  bottles.find((bottle) => bottle.iBottle === iBottle)?.iBottle;

/** For the route of a form: the scanned bottle, or else all that were found. */
export const getBottleIds = ({ bottles }: CollectionWine, scanned?: number) =>
  scanned ? String(scanned) : bottles.map(({ iBottle }) => iBottle).join(',');
