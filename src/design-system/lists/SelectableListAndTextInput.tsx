import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { SearchInput } from '../inputs/SearchInput';
import { CreateNewOption } from './filterable/CreateNewOption';
import { useOptionFilter } from './filterable/useOptionFilter';
import { SelectableList, type SelectableListProps } from './SelectableList';
import { SelectableListItem } from './SelectableListItem';
import type { SelectOption } from './SelectOption';

const messages = defineMessages({
  searchOrCreate: { id: 'xhm4bLwA', defaultMessage: 'Search for or create a new' },
  option: { id: '2QZkOD63', defaultMessage: 'option' },
  noResults: { id: 'hX5PAbCT', defaultMessage: 'No results found' },
});

const BY_LABEL = { name: 'label', getFn: ({ label }: SelectOption) => label || '' };

type SelectableListAndTextInputProps<Value> = Pick<
  SelectableListProps<Value>,
  'defaultValue' | 'onChange' | 'options' | 'selectedValue'
> & {
  /** Completes the placeholder "Search for or create a new …". */
  label?: string;
  placeholder?: string;
  /** Offers to create an option from the typed text. */
  addNew?: boolean;
  /** Runs after `onChange` has received the created option. */
  handleAddNew?: (created: { newOption: string }) => void;
  callout?: ReactNode;
};

const NO_OPTIONS: never[] = [];

/** A single-select list with a search field, which may also create an option. */
export function SelectableListAndTextInput<Value>({
  label,
  options = NO_OPTIONS,
  onChange,
  selectedValue,
  defaultValue,
  addNew = false,
  placeholder,
  handleAddNew,
  callout,
}: SelectableListAndTextInputProps<Value>) {
  const { formatMessage } = useIntl();
  const screenName = useAppPathName();
  const { query, searchedQuery, found, search } = useOptionFilter<SelectOption<Value>>(options, BY_LABEL);

  const searchOrCreate = `${formatMessage(messages.searchOrCreate)} ${label || formatMessage(messages.option)}...`;

  const create = () => {
    // The name may exist, but with HTML entities: two spellings would be listed as two options.
    const existing = options.find((option) => decodeHtmlEntities(option.label) === searchedQuery);
    if (existing) return onChange?.(existing);
    onChange?.({ label: searchedQuery, value: searchedQuery as Value });
    handleAddNew?.({ newOption: searchedQuery });
  };

  return (
    <>
      <SearchInput
        analyticsMeta={{ screen_name: screenName }}
        autoCapitalize="sentences"
        containerStyle={styles.search}
        onChangeText={search}
        onClearPress={() => search('')}
        placeholder={placeholder || searchOrCreate}
        returnKeyType="done"
        value={query}
      />
      {callout}
      <SelectableList
        actionItem={addNew && !!searchedQuery && <CreateNewOption onPress={create} text={searchedQuery} />}
        defaultValue={defaultValue}
        onChange={onChange}
        options={found}
        selectedValue={selectedValue}
        shouldRenderCurrentTag
      />
      {!addNew && !!searchedQuery && !found.length && (
        <SelectableListItem label={formatMessage(messages.noResults)} style={styles.noResults} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ search: { marginVertical: 12 }, noResults: { borderBottomWidth: 0 } });
