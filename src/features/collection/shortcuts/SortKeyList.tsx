import { useEffect } from 'react';

import { SelectableList, type SelectableListProps } from '@/design-system/lists/SelectableList';
import { selectResetToDefault } from '@/store/collection/cellarSelectors';
import { setResetToDefault } from '@/store/collection/cellarSlice';
import type { CollectionSortKey } from '@/store/collection/model/scopes';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { useScopeSort } from './useScopeSort';

/** The sort keys in the open sheet. The tick moves when the member resets the order. */
export function SortKeyList(props: SelectableListProps<CollectionSortKey>) {
  const dispatch = useAppDispatch();
  const { sortKey } = useScopeSort();
  const isReset = useAppSelector(selectResetToDefault);

  // A reset also sets `resetToDefault`, which the component that shows the reset value must clear.
  useEffect(() => {
    if (isReset) dispatch(setResetToDefault(false));
  }, [dispatch, isReset]);

  return <SelectableList {...props} selectedValue={sortKey} />;
}
