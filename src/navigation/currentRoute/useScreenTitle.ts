import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

type ScreenNavigation = { setOptions: (options: { title: string }) => void };

/** For screens whose title isn't that of their route. Until it is known, the route's own stays. */
export function useScreenTitle(title: string | undefined) {
  const navigation = useNavigation<ScreenNavigation>();
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);
}
