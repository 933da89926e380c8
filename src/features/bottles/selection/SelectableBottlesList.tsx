import { memo, useCallback, useLayoutEffect, useRef, useState, type ComponentType } from 'react';
import { FormattedMessage } from 'react-intl';
import type { FlatListProps } from 'react-native';
import { FlatList } from 'react-native-gesture-handler';

import { BottleState } from '@/constants/bottles';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { useCellarAndPendingBottles } from '@/store/collection/useCellarAndPendingBottles';
import { BulkImportListHeader } from '@/widgets/selection/BulkImportListHeader';
import { bottleListMessages } from '@/widgets/wine/bottleLists/bottleListMessages';
import { SectionSubHeader } from '@/widgets/wine/texts/SectionSubHeader';

import { BottleListItem } from './BottleListItem';
import { getBottleRows, type BottleRow } from './getBottleRows';

const OWNED_STATES = [BottleState.PENDING, BottleState.IN_MY_CELLAR];

type SelectableBottleProps = {
  bottle: CellarBottle;
  isSelected: boolean;
  testID: string;
  onChoose: (iBottle: number, isChosen: boolean) => void;
};

/** Memoized, so that selecting one bottle doesn't re-render all rows. */
const SelectableBottle = memo(function SelectableBottle({
  bottle,
  isSelected,
  testID,
  onChoose,
}: SelectableBottleProps) {
  return (
    <BottleListItem
      bottle={bottle}
      onSelect={() => onChoose(bottle.iBottle, !isSelected)}
      selected={isSelected}
      testID={testID}
    />
  );
});

type ListProps = FlatListProps<BottleRow>;

type SelectableBottlesListProps = Omit<ListProps, 'data' | 'renderItem'> & {
  iWine?: number;
  includedBottleStates?: readonly BottleState[];
  /** Ids that are selected initially. */
  selectedValue?: readonly number[];
  onChange: (selection: { value: number[] }) => void;
  /** Sheets pass their own scrollable list. */
  ListComponent?: ComponentType<ListProps>;
};

export function SelectableBottlesList({
  iWine = 0,
  includedBottleStates = OWNED_STATES,
  selectedValue = [],
  onChange,
  ListComponent = FlatList,
  ...rest
}: SelectableBottlesListProps) {
  const { bottles } = useCellarAndPendingBottles({ iWine });
  const [chosen, setChosen] = useState(selectedValue);

  const rows = getBottleRows(bottles, includedBottleStates);
  const ids = bottles.flatMap(({ iBottle, bottleState }) =>
    includedBottleStates.includes(bottleState) ? iBottle : [],
  );
  const listed = new Set(ids);
  // Bottles may leave the list while it is open.
  const selected = new Set(chosen.filter((id) => listed.has(id)));
  const areAllSelected = ids.length > 0 && selected.size === ids.length;

  const change = (value: number[]) => {
    setChosen(value);
    onChange({ value });
  };

  const choose = (iBottle: number, isChosen: boolean) =>
    change(isChosen ? [...selected, iBottle] : [...selected].filter((id) => id !== iBottle));

  // Stable, for the memoized rows. Changes the latest selection through the ref.
  const newest = useRef(choose);
  useLayoutEffect(() => {
    newest.current = choose;
  });
  const onChoose = useCallback<typeof choose>((...choice) => newest.current(...choice), []);

  const renderRow: ListProps['renderItem'] = ({ item: { header, bottle }, index }) =>
    bottle ? (
      <SelectableBottle
        bottle={bottle}
        isSelected={selected.has(bottle.iBottle)}
        onChoose={onChoose}
        testID={`bottle-${bottle.bottleState}-${index}-input`}
      />
    ) : (
      <SectionSubHeader isInSheet>
        <FormattedMessage
          {...(header === BottleState.PENDING ? bottleListMessages.pending : bottleListMessages.inStock)}
        />
      </SectionSubHeader>
    );

  return (
    <ListComponent
      {...rest}
      data={rows}
      extraData={selected}
      keyExtractor={({ key }) => key}
      ListHeaderComponent={
        <BulkImportListHeader isChecked={areAllSelected} onCheck={() => change(areAllSelected ? [] : ids)} />
      }
      renderItem={renderRow}
      // The list counts its own header as the first row.
      stickyHeaderIndices={rows.flatMap(({ bottle }, index) => (bottle ? [] : index + 1))}
    />
  );
}
