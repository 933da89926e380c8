import { uniqBy } from 'es-toolkit/array/uniqBy';

import { sortVintages } from '@/store/search/model/sortVintages';
import type { Wine } from '@/store/wines/model/mapWineResponse';

/** Each vintage once, in the order in which members look for them. */
export const getVintagesOfWine = (wine?: Wine) =>
  uniqBy(wine?.Vintages ?? [], ({ Vintage }) => Vintage).sort(sortVintages);
