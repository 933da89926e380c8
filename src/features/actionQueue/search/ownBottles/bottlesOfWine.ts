import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

/** Gives the id back when the bottle is one of the wine's. */
export const findBottle = ({ bottles }: CollectionWine, iBottle?: number) =>
  bottles.find((bottle) => bottle.iBottle === iBottle)?.iBottle;

/** What a form takes for the scanned bottle, or else for all that were found. */
export const getBottleIds = ({ bottles }: CollectionWine, scanned?: number) =>
  scanned ? String(scanned) : bottles.map(({ iBottle }) => iBottle).join(',');
