import { orderBy } from 'es-toolkit/array/orderBy';

import { sortTexts } from '@/utils/texts/textOrder';

import type { SortDirection } from '../scopes';
import type { CollectionWine } from '../wines/collectionWine';

/**
 * A header, a sub-header or a card. Lists without headers have an empty one. No other row may be empty: a header that
 * moves to its index counts as high as that row until it is measured, and iPhones divide by the height.
 */
export type SectionListItem = string | { label: string } | CollectionWine;

type Key = string | number;
type GetSortValue = (wine: CollectionWine) => Key;

export type ModelOptions = {
  sortOrder?: SortDirection;
  /** Sorts the wines of a section. Without it, or if values are equal, they keep the order in which they were added. */
  sortBy?: GetSortValue;
  numericHeaderSort?: boolean;
  formatHeader?: (key: string) => string;
  formatSubheader?: (key: string) => string;
  /** The sort direction applies to the sections, not to their wines. */
  shouldSkipSortOrderOnItems?: boolean;
};

const identity = (key: string) => key;

/** Reads each value only once: a sort compares thousands of wines many times. */
function sortByValue(wines: readonly CollectionWine[], getValue: GetSortValue, isDescending: boolean) {
  const entries = wines.map((wine) => ({ wine, value: getValue(wine) }));
  return orderBy(entries, ['value'], [isDescending ? 'desc' : 'asc']).map(({ wine }) => wine);
}

/** Collects the wines of a list by header and sub-header. Each list needs its own instance. */
function getListInstance() {
  const sections = new Map<string, Map<string, CollectionWine[]>>();

  const addItem = (wine: CollectionWine, header: Key, subheader: Key = '') => {
    let section = sections.get(String(header));
    if (!section) sections.set(String(header), (section = new Map()));
    const wines = section.get(String(subheader));
    if (wines) wines.push(wine);
    else section.set(String(subheader), [wine]);
  };

  const getNewModel = ({
    sortOrder = 'asc',
    sortBy,
    numericHeaderSort = false,
    formatHeader = identity,
    formatSubheader = identity,
    shouldSkipSortOrderOnItems = false,
  }: ModelOptions = {}): SectionListItem[] => {
    const isDescending = sortOrder === 'desc';
    const headers = numericHeaderSort
      ? [...sections.keys()].sort((a, b) => Number(a) - Number(b))
      : sortTexts(sections.keys());
    if (isDescending) headers.reverse();

    const areWinesDescending = isDescending && !shouldSkipSortOrderOnItems;
    const order = (wines: CollectionWine[]) => {
      if (sortBy) return sortByValue(wines, sortBy, areWinesDescending);
      return areWinesDescending ? wines.reverse() : wines;
    };

    const list: SectionListItem[] = [];
    for (const header of headers) {
      const section = sections.get(header) as Map<string, CollectionWine[]>;
      list.push(formatHeader(header));
      for (const subheader of section.size > 1 ? sortTexts(section.keys()) : section.keys()) {
        const label = formatSubheader(subheader);
        if (label) list.push({ label });
        for (const wine of order(section.get(subheader) as CollectionWine[])) list.push(wine);
      }
    }
    return list;
  };

  return { addItem, getNewModel };
}

export const sectionListModel = { getListInstance };
