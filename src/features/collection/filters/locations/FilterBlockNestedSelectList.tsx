/*
 * Shows a filter whose options have two levels. Options and selection both arrive as flat values;
 * the options are grouped and sorted here on each render, while the selection is passed on flat.
 * The list component, searchable by default, returns the complete new selection, which is tracked
 * and written to the filters at once.
 */
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import type { ListFilterKey } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { sortByAlphanumerically } from '@/store/collection/model/sortByAlphanumerically';

import { inputPlaceholderMessages } from '../filterMessages';
import { useCellarFilter } from '../useCellarFilter';
import { FilterableNestedSelect } from './FilterableNestedSelect';
import { NestedMultiSelectList } from './NestedMultiSelectList';
import { getNestedListOptionsFromFilterOptions, sortNestedFilterOptions } from './nestedOptions';

type FilterBlockNestedSelectListProps = { scope: CollectionScope; filterKey: ListFilterKey; filterable?: boolean };

/**
 * Shared between renders, so an unset filter gets the same array each time.
 */
const NONE: string[] = [];

/** Locations, each with its bins. */
export function FilterBlockNestedSelectList({ scope, filterKey, filterable = true }: FilterBlockNestedSelectListProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const { filterValue: selected = NONE, filterOptions, dispatchUpdate } = useCellarFilter(filterKey, scope);

  const options = sortNestedFilterOptions({
    nestedOptions: getNestedListOptionsFromFilterOptions(filterOptions),
    selectedValues: selected,
    nestedOptionsFilterFunction: sortByAlphanumerically,
  });
  // May be undefined, and only the searchable list uses it.
  const placeholder = inputPlaceholderMessages[filterKey];

  // `values` replaces the stored selection as a whole, so unlike in `FilterBlockSelectList` there
  // is no single option to add or remove here.
  const change = (values: string[]) => {
    track(EVENTS.PRESS_FILTER_ITEM, {
      category: CATEGORIES.MY_WINES,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      component_name: 'FilterBlockNestedSelectList',
    });
    dispatchUpdate(values);
  };

  return filterable ? (
    <FilterableNestedSelect
      onChange={change}
      options={options}
      placeholder={placeholder && formatMessage(placeholder)}
      selected={selected}
    />
  ) : (
    <NestedMultiSelectList onChange={change} options={options} selected={selected} />
  );
}
