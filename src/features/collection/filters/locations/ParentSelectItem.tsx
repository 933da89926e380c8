import { SelectListItem } from '@/design-system/lists/SelectListItem';

import type { NestedItem } from './nestedOptions';

type ParentSelectItemProps = {
  label: string;
  /** Values of the selected children. */
  selected?: readonly string[];
  items: readonly NestedItem[];
  onChange: (selected: readonly string[]) => void;
};

export function ParentSelectItem({ label, selected = [], items, onChange }: ParentSelectItemProps) {
  const isSelected = selected.length > 0 && selected.length === items.length;
  return (
    <SelectListItem
      accessibilityHint="select or deselect all children"
      accessibilityRole="togglebutton"
      label={label}
      onChange={() => onChange(isSelected ? [] : items.map(({ value }) => value))}
      selected={isSelected}
      value={label}
    />
  );
}
