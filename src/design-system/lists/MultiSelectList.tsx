import { memo, useCallback, useLayoutEffect, useRef, type ReactNode } from 'react';
import { View } from 'react-native';

import type { TextProps } from '../text/Text';
import { LongRows } from './longRows/LongRows';
import { SelectListItem } from './SelectListItem';

/** Memoized: doesn't re-render when other rows are ticked, or filtered by a search. */
const Row = memo(SelectListItem) as typeof SelectListItem;

export type MultiSelectListProps<Option> = {
  options: readonly Option[];
  selected: readonly Option[];
  /** Receives an option and whether to select it; the caller updates `selected`. */
  onChange: (option: Option, selected: boolean) => void;
  selectedTextWeight?: TextProps['weight'];
  /** Minimum height of the list, in rows. */
  containerHeightMinNumberOfOptions?: number;
  estimatedItemSize?: number;
  ListEmptyComponent?: ReactNode;
};

export function MultiSelectList<Option>({
  options,
  selected,
  onChange,
  selectedTextWeight,
  containerHeightMinNumberOfOptions = 5,
  estimatedItemSize = 51,
  ListEmptyComponent,
}: MultiSelectListProps<Option>) {
  const chosen = new Set(selected);
  // A row that doesn't re-render still has to call the latest handler.
  const newest = useRef(onChange);
  useLayoutEffect(() => {
    newest.current = onChange;
  });
  const change = useCallback((option: Option, isTicked: boolean) => newest.current(option, isTicked), []);
  const minHeight = estimatedItemSize * Math.max(options.length, containerHeightMinNumberOfOptions);
  return (
    <View style={{ flexGrow: 1, minHeight }}>
      {options.length ? (
        <LongRows
          estimatedRowHeight={estimatedItemSize}
          renderRow={(option) => (
            <Row
              key={String(option)}
              label={String(option)}
              onChange={change}
              selected={chosen.has(option)}
              selectedTextWeight={selectedTextWeight}
              value={option}
            />
          )}
          rows={options}
        />
      ) : (
        ListEmptyComponent
      )}
    </View>
  );
}
