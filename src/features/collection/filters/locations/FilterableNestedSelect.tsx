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

/** The tree stays as it was at the last keystroke, so that no row moves under the member's finger. */
export function FilterableNestedSelect({ options, selected, onChange, placeholder }: FilterableNestedSelectProps) {
  const styles = getStyles(useCustomTheme());
  const screenName = useAppPathName();
  const [filter, setFilter] = useState({ query: '', options });
  // Reloaded at its own address, the sheet may open before the bottles are there.
  if (!filter.options.length && options.length) setFilter({ ...filter, options });
  // A letter shows before the search for it begins.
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
