import { useEffect } from 'react';

import { fetchLocalesThunk, selectLocales } from '@/store/collection/dropdownSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

export function useLocaleInput() {
  const dispatch = useAppDispatch();
  const locales = useAppSelector(selectLocales);
  const options = locales.map(({ displayName, lcid }) => ({ label: displayName, value: lcid }));

  // Normally loaded at start-up, which may have been offline.
  const isEmpty = !locales.length;
  useEffect(() => {
    if (isEmpty) void dispatch(fetchLocalesThunk());
  }, [dispatch, isEmpty]);

  return { locales, options };
}
