import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

type ScreenNavigation = { setOptions: (options: { title: string }) => void };

/** One route shows both queues. */
export function useQueueTitle(title: string) {
  const navigation = useNavigation<ScreenNavigation>();
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
}
