import { memo, useCallback, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { LongRows } from './longRows/LongRows';
import { SELECTABLE_LIST_ITEM_HEIGHT, SelectableListItem } from './SelectableListItem';
import { getOptionValue, type SelectOption } from './SelectOption';

type OptionRowProps = {
  option: SelectOption;
  isSelected: boolean;
  isCurrent: boolean;
  isLast: boolean;
  onPress: (option: SelectOption) => void;
};

/** Memoized: a row that keeps its place doesn't re-render while a search filters the others. */
const OptionRow = memo(function OptionRow({ option, isSelected, isCurrent, isLast, onPress }: OptionRowProps) {
  return (
    <SelectableListItem
      {...option}
      checkIcon="CheckBold"
      onPress={() => onPress(option)}
      selected={isSelected}
      shouldRenderCurrentTag={isCurrent}
      style={isLast && styles.last}
    />
  );
});

export type SelectableListProps<Value> = {
  options?: readonly SelectOption<Value>[];
  onChange?: (option: SelectOption<Value>) => void;
  /** Selected at first, and whenever it changes; in between the list keeps its own selection. */
  selectedValue?: unknown;
  /** Tagged as current if `shouldRenderCurrentTag` is set. */
  defaultValue?: unknown;
  actionItem?: ReactNode;
  shouldRenderCurrentTag?: boolean;
};

const NO_OPTIONS: never[] = [];

/** A single-select list. It scrolls with the sheet or screen around it. */
export function SelectableList<Value>({
  options = NO_OPTIONS,
  onChange,
  selectedValue,
  defaultValue,
  actionItem,
  shouldRenderCurrentTag = false,
}: SelectableListProps<Value>) {
  const [chosen, choose] = useState(selectedValue);
  const [lastSelectedValue, setLastSelectedValue] = useState(selectedValue);
  if (selectedValue !== lastSelectedValue) {
    setLastSelectedValue(selectedValue);
    choose(selectedValue);
  }

  const press = useCallback(
    (option: SelectOption) => {
      choose(getOptionValue(option));
      onChange?.(option as SelectOption<Value>);
    },
    [onChange],
  );

  return (
    <>
      {actionItem}
      <LongRows
        estimatedRowHeight={SELECTABLE_LIST_ITEM_HEIGHT}
        renderRow={(option, index) => (
          <OptionRow
            key={`${index}-${option.label}`}
            isCurrent={shouldRenderCurrentTag && option.value === defaultValue}
            isLast={index === options.length - 1}
            isSelected={getOptionValue(option) === chosen}
            onPress={press}
            option={option}
          />
        )}
        rows={options}
      />
    </>
  );
}

const styles = StyleSheet.create({ last: { borderBottomWidth: 0 } });
