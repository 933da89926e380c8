import { useDeferredValue, useMemo, useState } from 'react';

import { fuseFlexibleSearch, type SearchKey } from './fuseFlexibleSearch';

/**
 * The options that match the query, from a snapshot taken at the last keystroke: no row moves while the member is about
 * to press it.
 */
export function useOptionFilter<Option>(options: readonly Option[], config: SearchKey<Option>) {
  const [filter, setFilter] = useState({ query: '', options });
  // On a slow connection a list may open before its options have loaded.
  if (!filter.options.length && options.length) setFilter({ ...filter, options });
  // Deferred: a typed letter shows before the search for it begins.
  const searched = useDeferredValue(filter);
  const found = useMemo(
    () => (searched.query ? fuseFlexibleSearch({ ...searched, config }) : searched.options),
    [config, searched],
  );

  return {
    query: filter.query,
    /** The query that `found` belongs to. */
    searchedQuery: searched.query,
    found,
    search: (query: string) => setFilter({ query, options }),
  };
}
