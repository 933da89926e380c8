import { getTextPlace, sortTexts } from '@/utils/textOrder';

import type { SortDirection } from '../scopes';
import type { CollectionWine } from '../wines/collectionWine';
import { type CompareWines, sortUnlessOrdered, sortWineByVintageAndNameAsc } from '../wines/sortWines';

/** A header, a sub-header or a card. Empty headers and labels are not drawn. */
export type SectionListItem = string | { label: string } | CollectionWine;

type Key = string | number;

export type ModelOptions = {
  sortOrder?: SortDirection;
  sortFunction?: CompareWines;
  /** Orders wines that `sortFunction` takes as equal, whatever the direction. */
  sortFunctionAfterOrder?: CompareWines;
  /** Headers are ordered as numbers, not as texts. */
  numericHeaderSort?: boolean;
  formatHeader?: (key: string) => string;
  formatSubheader?: (key: string) => string;
  /** The direction turns the sections around, not their wines. */
  shouldSkipSortOrderOnItems?: boolean;
};

const asIs = (key: string) => key;

/** Collects the wines of a list by header and sub-header. For one list only. */
function getListInstance() {
  const sections = new Map<string, Map<string, CollectionWine[]>>();

  // Wines of one section often follow one another.
  let latest: { header: Key; subheader: Key; wines: CollectionWine[] } | undefined;

  // As a rule all wines come by name, and then those of each section do.
  let last: CollectionWine | undefined;
  let lastPlace = -1;
  let isByName = true;
  const comesByName = (wine: CollectionWine) => {
    const place = last?.sortWine === wine.sortWine ? lastPlace : getTextPlace(wine.sortWine ?? '');
    if (place === undefined || place < lastPlace) return false;
    if (last && place === lastPlace && wine.vintage > last.vintage) return false;
    last = wine;
    lastPlace = place;
    return true;
  };

  const addItem = ({ header, subheader = '', wine }: { header: Key; subheader?: Key; wine: CollectionWine }) => {
    if (latest?.header !== header || latest.subheader !== subheader) {
      let section = sections.get(String(header));
      if (!section) sections.set(String(header), (section = new Map()));
      let wines = section.get(String(subheader));
      if (!wines) section.set(String(subheader), (wines = []));
      latest = { header, subheader, wines };
    }
    latest.wines.push(wine);
    isByName = isByName && comesByName(wine);
  };

  const getNewModel = ({
    sortOrder = 'asc',
    sortFunction = sortWineByVintageAndNameAsc,
    sortFunctionAfterOrder,
    numericHeaderSort = false,
    formatHeader = asIs,
    formatSubheader = asIs,
    shouldSkipSortOrderOnItems = false,
  }: ModelOptions = {}): SectionListItem[] => {
    const isDescending = sortOrder === 'desc';
    const headers = numericHeaderSort
      ? [...sections.keys()].sort((a, b) => Number(a) - Number(b))
      : sortTexts(sections.keys());
    if (isDescending) headers.reverse();

    // Turning the comparison around leaves equal wines in the order in which they came: by name, as a rule.
    const compare: CompareWines =
      isDescending && !shouldSkipSortOrderOnItems ? (a, b) => sortFunction(b, a) : sortFunction;

    const list: SectionListItem[] = [];
    for (const header of headers) {
      const section = sections.get(header) as Map<string, CollectionWine[]>;
      list.push(formatHeader(header));
      for (const subheader of sortTexts(section.keys())) {
        const wines = section.get(subheader) as CollectionWine[];
        if (!isByName || compare !== sortWineByVintageAndNameAsc) sortUnlessOrdered(wines, compare);
        if (sortFunctionAfterOrder) sortUnlessOrdered(wines, sortFunctionAfterOrder);
        list.push({ label: formatSubheader(subheader) });
        for (const wine of wines) list.push(wine);
      }
    }
    return list;
  };

  return { addItem, getNewModel };
}

export const sectionListModel = { getListInstance };
