import { Stack, useRootNavigationState } from 'expo-router';

/** Routes for the URLs of the service's website. Each opens the matching screen. */
export function LinksLayout() {
  const isNavigationReady = Boolean(useRootNavigationState()?.key);
  return isNavigationReady && <Stack screenOptions={{ headerShown: false }} />;
}
