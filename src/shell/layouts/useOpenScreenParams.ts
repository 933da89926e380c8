import { useNavigation } from 'expo-router';
import { findFocusedRoute } from 'expo-router/react-navigation';

/**
 * Params of the screen that is open in a layout. Unlike those of `useGlobalSearchParams`, they are known in the first
 * render when a link starts the app on Android.
 */
export function useOpenScreenParams() {
  const state = useNavigation().getState();
  return (state && (findFocusedRoute(state)?.params as Record<string, unknown> | undefined)) ?? {};
}
