import { NavigationContext } from 'expo-router/react-navigation';
import { use } from 'react';

/** Returns a function that checks, for example after a request, whether this screen is still focused. */
export function useGetIsFocused() {
  const navigation = use(NavigationContext);
  return () => navigation?.isFocused() ?? true;
}
