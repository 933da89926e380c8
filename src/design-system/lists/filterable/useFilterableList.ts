import { useOptionFilter } from './useOptionFilter';

const BY_TEXT = { name: 'text', getFn: String };

/** For options whose string form is their label. */
export function useFilterableList<Option>({ options }: { options: readonly Option[] }) {
  const { query, found, search } = useOptionFilter(options, BY_TEXT);
  return {
    filterText: query,
    filterOptions: found,
    handleTextChange: search,
    handleClear: () => search(''),
  };
}
