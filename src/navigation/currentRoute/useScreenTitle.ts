import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

type ScreenNavigation = { setOptions: (options: { title: string }) => void };

/** Replaces the route's title as soon as the screen's own is known. */
export function useScreenTitle(title: string | undefined) {
  const navigation = useNavigation<ScreenNavigation>();
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);
}
