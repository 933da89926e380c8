import { Stack, useRootNavigationState } from 'expo-router';

/** The addresses of the service's website; each opens the screen that it stands for. */
export function LinksLayout() {
  const isNavigationReady = Boolean(useRootNavigationState()?.key);
  return isNavigationReady && <Stack screenOptions={{ headerShown: false }} />;
}
