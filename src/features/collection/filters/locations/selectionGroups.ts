import { LOCATION_BIN_DELIMITER } from '@/constants/locations';

/** The selected values by parent. */
type SelectionGroups = ReadonlyMap<string, readonly string[]>;

export function getStateFromSelectedIds(selected: readonly string[] = []): SelectionGroups {
  const groups = new Map<string, string[]>();
  for (const value of selected) {
    const [parent = ''] = value.split(LOCATION_BIN_DELIMITER);
    const group = groups.get(parent);
    if (group) group.push(value);
    else groups.set(parent, [value]);
  }
  return groups;
}

export const getSelectedIdsFromState = (groups: SelectionGroups): string[] => [...groups.values()].flat();
