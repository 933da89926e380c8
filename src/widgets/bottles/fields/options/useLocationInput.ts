import { addNewLocation, selectLocations } from '@/store/collection/dropdownSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { getDropDownMeta } from './getDropDownMeta';

const analyticsMeta = getDropDownMeta({ label: 'Location', component_name: 'location dropdown' });

export function useLocationInput() {
  const dispatch = useAppDispatch();
  const locations = useAppSelector(selectLocations);
  const options = locations.map(({ Location }) => ({ label: Location, value: Location }));

  /** Only adds it to the store: the service receives a new location with the first bottle that is stored there. */
  const handleAddNewLocation = ({ newOption }: { newOption: string }) =>
    void dispatch(addNewLocation({ Location: newOption }));

  return { locations, options, handleAddNewLocation, analyticsMeta };
}
