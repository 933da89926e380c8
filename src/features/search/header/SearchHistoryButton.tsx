import { useEffect } from 'react';
import { Keyboard } from 'react-native';

import { FETCH_LIMIT } from '@/constants/search';
import { IconButton } from '@/design-system/pressables/IconButton';
import { fetchSearchLabelsThunk } from '@/store/search/searchThunks';
import { useAppDispatch } from '@/store/store';

const LABEL = 'search history';

/** Opens the past label searches, and prefetches their first page. */
export function SearchHistoryButton({ onPress }: { onPress?: () => void }) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void dispatch(fetchSearchLabelsThunk({ offset: 0, limit: FETCH_LIMIT }));
  }, [dispatch]);

  const open = () => {
    Keyboard.dismiss();
    onPress?.();
  };

  return <IconButton accessibilityLabel={LABEL} name="ClockCounterClockwise" onPress={open} size={28} />;
}
