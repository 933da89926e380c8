import type { ScopeFilters } from '../filters/scopeFilters';
import type { FormatMessage } from '../formatMessage';
import type { SortDirection } from '../scopes';
import type { CollectionWine } from '../wines/collectionWine';
import { type ModelOptions, type SectionListItem, sectionListModel } from './sectionListModel';

export type GroupingInput = {
  /** Sorted by name. Sections keep this order, unless they are sorted by another value. */
  bottles?: readonly CollectionWine[];
  sortOrder?: SortDirection;
  filters?: ScopeFilters;
  /** The member's display locale, for the names of months. */
  locale?: string;
  formatMessage: FormatMessage;
};

export type Grouping = (input: GroupingInput) => SectionListItem[];

export const NOT_AVAILABLE = 'N/A';

export const WINES_STAY_ASCENDING = { shouldSkipSortOrderOnItems: true };

type GetKey = (wine: CollectionWine) => string | number;

export function groupWines(
  { bottles = [], sortOrder }: GroupingInput,
  getHeader: GetKey,
  options?: ModelOptions,
  getSubheader?: GetKey,
): SectionListItem[] {
  const { addItem, getNewModel } = sectionListModel.getListInstance();
  for (const wine of bottles) addItem(wine, getHeader(wine), getSubheader?.(wine));
  return getNewModel({ ...options, sortOrder });
}
