import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { setStatusBarStyle } from '@/store/preferences/preferencesSlice';
import { useAppDispatch } from '@/store/store';

/** For screens with a dark picture behind the status bar. */
export function useLightStatusBar() {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch(setStatusBarStyle('light'));
      return () => void dispatch(setStatusBarStyle('dark'));
    }, [dispatch]),
  );
}
