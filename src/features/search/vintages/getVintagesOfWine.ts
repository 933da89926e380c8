import { uniqBy } from 'es-toolkit/array/uniqBy';

import type { Wine } from '@/api/records/wine';
import { sortVintages } from '@/store/search/model/sortVintages';

/** Each vintage once: non-vintage first, then from the newest to the oldest. */
export const getVintagesOfWine = (wine?: Wine) =>
  uniqBy(wine?.Vintages ?? [], ({ Vintage }) => Vintage).sort(sortVintages);
