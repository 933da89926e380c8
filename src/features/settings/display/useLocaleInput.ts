import { useEffect } from 'react';

import { fetchLocalesThunk, selectLocales } from '@/store/collection/dropdownSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

export function useLocaleInput() {
  const dispatch = useAppDispatch();
  const locales = useAppSelector(selectLocales);
  const options = locales.map(({ displayName, lcid }) => ({ label: displayName, value: lcid }));

  // They come as the app starts, which may have been without a connection.
  const isEmpty = !locales.length;
  useEffect(() => {
    if (isEmpty) void dispatch(fetchLocalesThunk());
  }, [dispatch, isEmpty]);

  return { locales, options };
}
