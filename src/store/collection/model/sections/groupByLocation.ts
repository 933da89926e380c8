import { NO_BIN_LABEL, NO_LOCATION_LABEL } from '@/constants/locations';

import { getLocationBin } from '../filters/bottleFilters';
import { sortByName } from '../wines/sortWines';
import { type Grouping, WINES_STAY_ASCENDING } from './groupWines';
import { sectionListModel } from './sectionListModel';

/** A wine is listed at every place where it lies, unless the filters leave that place out. */
export const groupByLocation: Grouping = ({ bottles = [], sortOrder, filters }) => {
  const { addItem, getNewModel } = sectionListModel.getListInstance();
  const wanted = filters?.locationBin?.length ? new Set(filters.locationBin) : undefined;
  const bins = new Map<string, string>();
  for (const wine of sortByName(bottles)) {
    for (const entry of wine.locations) {
      const subheader = entry.binSort || NO_BIN_LABEL;
      if (!bins.has(subheader)) bins.set(subheader, entry.bin || NO_BIN_LABEL);
      if (!wanted || wanted.has(getLocationBin(entry))) {
        addItem(wine, entry.location || NO_LOCATION_LABEL, subheader);
      }
    }
  }
  return getNewModel({ ...WINES_STAY_ASCENDING, sortOrder, formatSubheader: (key) => bins.get(key) ?? key });
};
