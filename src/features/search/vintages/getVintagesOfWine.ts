import { uniqBy } from 'es-toolkit/array/uniqBy';

import type { Wine } from '@/api/records/wine';
import { sortVintages } from '@/store/search/model/sortVintages';

/** Each vintage once, in the order in which members look for them. */
export const getVintagesOfWine = (wine?: Wine) =>
  uniqBy(wine?.Vintages ?? [], ({ Vintage }) => Vintage).sort(sortVintages);
