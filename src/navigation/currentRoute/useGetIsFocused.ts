import { NavigationContext } from 'expo-router/react-navigation';
import { use } from 'react';

/** Gives a function that tells, after a request, whether the member is still on this screen. */
export function useGetIsFocused() {
  const navigation = use(NavigationContext);
  return () => navigation?.isFocused() ?? true;
}
