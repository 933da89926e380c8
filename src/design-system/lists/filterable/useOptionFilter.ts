import { useDeferredValue, useMemo, useState } from 'react';

import { fuseFlexibleSearch, type SearchKey } from './fuseFlexibleSearch';

/**
 * The options that match what the member types. The list keeps to the options as they stood at the last keystroke, so
 * that no row moves under the member's finger.
 */
export function useOptionFilter<Option>(options: readonly Option[], config: SearchKey<Option>) {
  const [filter, setFilter] = useState({ query: '', options });
  // With poor reception a list may open before its options are there.
  if (!filter.options.length && options.length) setFilter({ ...filter, options });
  // A letter shows before the search for it begins.
  const searched = useDeferredValue(filter);
  const found = useMemo(
    () => (searched.query ? fuseFlexibleSearch({ ...searched, config }) : searched.options),
    [config, searched],
  );

  return {
    query: filter.query,
    /** The query that `found` answers. */
    searchedQuery: searched.query,
    found,
    search: (query: string) => setFilter({ query, options }),
  };
}
