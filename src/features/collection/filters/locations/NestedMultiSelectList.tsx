import { View } from 'react-native';

import { NO_BIN_LABEL } from '@/constants/locations';
import { LongRows } from '@/design-system/lists/longRows/LongRows';
import { SelectListItem } from '@/design-system/lists/SelectListItem';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import type { NestedItem, NestedOption } from './nestedOptions';
import { ParentSelectItem } from './ParentSelectItem';
import { getSelectedIdsFromState, getStateFromSelectedIds } from './selectionGroups';

const ROW_HEIGHT = 51;

type NestedMultiSelectListProps = {
  options: readonly NestedOption[];
  selected?: readonly string[];
  /** Receives the whole new selection. */
  onChange: (selected: string[]) => void;
};

type Row = { parent: NestedOption; item?: NestedItem };

/** Flattened, so that a location with a thousand bins renders as quickly as any other. */
const toRows = (parent: NestedOption): Row[] => {
  const isWithoutBins = parent.items.length === 1 && parent.items[0]?.label === NO_BIN_LABEL;
  return [{ parent }, ...(isWithoutBins ? [] : parent.items.map((item) => ({ parent, item })))];
};

export function NestedMultiSelectList({ options, selected = [], onChange }: NestedMultiSelectListProps) {
  const styles = getStyles(useCustomTheme());
  const groups = getStateFromSelectedIds(selected);

  const changeGroup = (label: string, values: readonly string[]) =>
    onChange(getSelectedIdsFromState(new Map(groups).set(label, values)));

  const renderRow = ({ parent: { label, items }, item }: Row) => {
    const group = groups.get(label) ?? [];
    if (!item) {
      return (
        <ParentSelectItem
          key={label}
          items={items}
          label={label}
          onChange={(values) => changeGroup(label, values)}
          selected={group}
        />
      );
    }
    const fullLabel = `${label}, ${item.label}`;
    return (
      <View key={item.value} style={styles.child}>
        <SelectListItem
          accessibilityLabel={fullLabel}
          label={item.label}
          onChange={(value, isTicked) =>
            changeGroup(label, isTicked ? [...group, value] : group.filter((other) => other !== value))
          }
          selected={group.includes(item.value)}
          value={item.value}
        />
      </View>
    );
  };

  return (
    <View style={styles.list}>
      <LongRows estimatedRowHeight={ROW_HEIGHT} renderRow={renderRow} rows={options.flatMap(toRows)} />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({ list: { width: '100%' }, child: { paddingLeft: spacing.larger } }));
