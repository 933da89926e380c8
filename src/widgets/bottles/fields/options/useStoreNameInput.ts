import { addNewStore, selectStores } from '@/store/collection/dropdownSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { getDropDownMeta } from './getDropDownMeta';

const analyticsMeta = getDropDownMeta({ label: 'Store Name', component_name: 'store dropdown' });

export function useStoreNameInput() {
  const dispatch = useAppDispatch();
  const stores = useAppSelector(selectStores);
  const options = stores.map(({ StoreName }) => ({ label: StoreName, value: StoreName }));

  const handleAddNewStore = ({ newOption }: { newOption: string }) =>
    void dispatch(addNewStore({ StoreName: newOption }));

  return { options, handleAddNewStore, analyticsMeta };
}
