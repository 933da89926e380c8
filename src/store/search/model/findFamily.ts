import type { WineSearchResult } from '@/api/records/search';

/** The wine that has this vintage. */
export const findFamily = (wines: readonly WineSearchResult[], iWine: number) =>
  wines.find(({ Vintages }) => Vintages.some((vintage) => vintage.iWine === iWine));
