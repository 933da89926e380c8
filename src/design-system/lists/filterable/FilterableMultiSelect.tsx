import { StyleSheet, View } from 'react-native';

import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';

import { SearchInput } from '../../inputs/SearchInput';
import { MultiSelectList, type MultiSelectListProps } from '../MultiSelectList';
import { NoResults } from './NoResults';
import { useFilterableList } from './useFilterableList';

type FilterableMultiSelectProps<Option> = Omit<MultiSelectListProps<Option>, 'ListEmptyComponent'> & {
  placeholder?: string;
  /** Accessibility label of the field, if it has no placeholder. */
  searchLabel?: string;
  testID?: string;
};

export function FilterableMultiSelect<Option>({
  options,
  placeholder,
  searchLabel,
  testID = 'filterable-select-list',
  ...listProps
}: FilterableMultiSelectProps<Option>) {
  const { filterText, filterOptions, handleTextChange, handleClear } = useFilterableList({ options });
  const screenName = useAppPathName();
  return (
    <View style={styles.container} testID={testID}>
      <SearchInput
        accessibilityLabel={searchLabel}
        analyticsMeta={{ screen_name: screenName }}
        containerStyle={styles.search}
        onChangeText={handleTextChange}
        onClearPress={handleClear}
        placeholder={placeholder}
        value={filterText}
      />
      <MultiSelectList {...listProps} ListEmptyComponent={<NoResults />} options={filterOptions} />
    </View>
  );
}

const styles = StyleSheet.create({ container: { width: '100%' }, search: { marginBottom: 8 } });
