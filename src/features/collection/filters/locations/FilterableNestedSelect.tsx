import { useDeferredValue, useMemo, useState } from 'react';
import { View } from 'react-native';

import { SearchInput } from '@/design-system/inputs/SearchInput';
import { NoResults } from '@/design-system/lists/filterable/NoResults';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';

import { NestedMultiSelectList } from './NestedMultiSelectList';
import { searchNestedOptions, type NestedOption } from './nestedOptions';

type FilterableNestedSelectProps = {
  options: readonly NestedOption[];
  selected: readonly string[];
  onChange: (selected: string[]) => void;
  placeholder?: string;
};

/** Keeps the tree as of the last keystroke, so that rows don't move while the member selects. */
export function FilterableNestedSelect({ options, selected, onChange, placeholder }: FilterableNestedSelectProps) {
  const styles = getStyles(useCustomTheme());
  const screenName = useAppPathName();
  const [filter, setFilter] = useState({ query: '', options });
  // After a page reload, the sheet may open before the bottles have loaded.
  if (!filter.options.length && options.length) setFilter({ ...filter, options });
  // Deferred, so that a typed letter appears before its search starts.
  const searched = useDeferredValue(filter);
  const found = useMemo(
    () => (searched.query ? searchNestedOptions(searched.options, searched.query) : searched.options),
    [searched],
  );

  const search = (query: string) => setFilter({ query, options });

  return (
    <View style={styles.container}>
      <SearchInput
        analyticsMeta={{ screen_name: screenName }}
        onChangeText={search}
        onClearPress={() => search('')}
        placeholder={placeholder}
        value={filter.query}
      />
      {searched.query && !found.length ? (
        <NoResults />
      ) : (
        <NestedMultiSelectList onChange={onChange} options={found} selected={selected} />
      )}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({ container: { gap: spacing.base, width: '100%' } }));
