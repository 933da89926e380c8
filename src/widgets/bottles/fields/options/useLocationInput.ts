import { addNewLocation, selectLocations } from '@/store/collection/dropdownSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { getDropDownMeta } from './getDropDownMeta';

const analyticsMeta = getDropDownMeta({ label: 'Location', component_name: 'location dropdown' });

export function useLocationInput() {
  const dispatch = useAppDispatch();
  const locations = useAppSelector(selectLocations);
  const options = locations.map(({ Location }) => ({ label: Location, value: Location }));

  /** The service learns of it with the first bottle that lies there. */
  const handleAddNewLocation = ({ newOption }: { newOption: string }) =>
    void dispatch(addNewLocation({ Location: newOption }));

  return { locations, options, handleAddNewLocation, analyticsMeta };
}
