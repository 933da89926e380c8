import { NO_BIN_LABEL, NO_LOCATION_LABEL } from '@/constants/locations';

import { getLocationBin } from '../filters/bottleFilters';
import { type Grouping, WINES_STAY_ASCENDING } from './groupWines';
import { sectionListModel } from './sectionListModel';

/** Lists a wine once for each of its places that pass the filters. */
export const groupByLocation: Grouping = ({ bottles = [], sortOrder, filters }) => {
  const { addItem, getNewModel } = sectionListModel.getListInstance();
  const allowed = filters?.locationBin?.length ? new Set(filters.locationBin) : undefined;
  const bins = new Map<string, string>();
  for (const wine of bottles) {
    for (const place of wine.locations) {
      const subheader = place.binSort || NO_BIN_LABEL;
      if (!bins.has(subheader)) bins.set(subheader, place.bin || NO_BIN_LABEL);
      if (!allowed || allowed.has(getLocationBin(place))) addItem(wine, place.location || NO_LOCATION_LABEL, subheader);
    }
  }
  return getNewModel({ ...WINES_STAY_ASCENDING, sortOrder, formatSubheader: (key) => bins.get(key) ?? key });
};
