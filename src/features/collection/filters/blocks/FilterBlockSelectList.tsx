/*
 * Lists the options of one filter and writes each tick to the filters at once. `useCellarFilter`
 * supplies the selected values and the options, which are sorted by the filter's own rule;
 * `change` turns a single tick into a new array for `dispatchUpdate`. The same list goes to a
 * searchable or a plain component.
 */
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { FilterableMultiSelect } from '@/design-system/lists/filterable/FilterableMultiSelect';
import { MultiSelectList, type MultiSelectListProps } from '@/design-system/lists/MultiSelectList';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { getFilterConfig } from '@/store/collection/model/filters/filterConfig';
import type { ListFilterKey } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { sortFilterOptions } from '@/store/collection/model/sortFilterOptions';

import { filterMessages, inputPlaceholderMessages } from '../filterMessages';
import { useCellarFilter } from '../useCellarFilter';

type FilterBlockSelectListProps = {
  scope: CollectionScope;
  filterKey: ListFilterKey;
  childParams?: Pick<MultiSelectListProps<string>, 'containerHeightMinNumberOfOptions' | 'selectedTextWeight'>;
  /** Shows the selected options only. */
  showSelected?: boolean;
  filterable?: boolean;
};

/**
 * One shared array, so a filter without a value gets the same `selected` on every render.
 */
const NONE: string[] = [];

export function FilterBlockSelectList({
  scope,
  filterKey,
  childParams,
  showSelected = false,
  filterable = false,
}: FilterBlockSelectListProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const { filterValue: selected = NONE, filterOptions, dispatchUpdate } = useCellarFilter(filterKey, scope);

  const options = sortFilterOptions({
    options: showSelected ? selected : filterOptions,
    sortFn: getFilterConfig(filterKey).optionsSortFunction,
    selected,
  });
  // Not every list filter has one. Without it the input has no placeholder, and the filter's name
  // serves as the search label.
  const placeholder = inputPlaceholderMessages[filterKey];

  const change = (option: string, isTicked: boolean) => {
    track(EVENTS.PRESS_FILTER_ITEM, {
      category: CATEGORIES.MY_WINES,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      component_name: 'FilterBlockSelectList',
    });
    // Nothing to do if the option is already in the wanted state; this also keeps duplicates out.
    if (selected.includes(option) === isTicked) return;
    // Builds a new array, in the order of ticking: Spain and then France are stored that way
    // round, though the list shows France first.
    dispatchUpdate(isTicked ? [...selected, option] : selected.filter((other) => other !== option));
  };

  const list = { ...childParams, onChange: change, options, selected };
  return filterable ? (
    <FilterableMultiSelect
      {...list}
      placeholder={placeholder && formatMessage(placeholder)}
      searchLabel={formatMessage(placeholder ?? filterMessages[filterKey])}
    />
  ) : (
    <MultiSelectList {...list} />
  );
}
