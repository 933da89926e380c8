import { useEffect, useState } from 'react';

import { selectResetToDefault } from '@/store/collection/cellarSelectors';
import { setResetToDefault } from '@/store/collection/cellarSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

/** The ticked value of an open list. The collection's reset puts it back to the default. */
export function useChosenValue(selectedValue: unknown, defaultValue: unknown) {
  const dispatch = useAppDispatch();
  const [chosen, choose] = useState(selectedValue);
  const isReset = useAppSelector(selectResetToDefault);

  // A reset from before the list opened is not meant for it.
  const [wasReset, setWasReset] = useState(isReset);
  if (isReset !== wasReset) {
    setWasReset(isReset);
    if (isReset) choose(defaultValue);
  }
  useEffect(() => {
    if (isReset) dispatch(setResetToDefault(false));
  }, [dispatch, isReset]);

  return [chosen, choose] as const;
}
