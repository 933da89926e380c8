import { useRootNavigationState, useRouter, type Href } from 'expo-router';
import { useEffect } from 'react';

/** For routes without content: goes back, or to the target if there is no screen behind. */
export function useGoBackOr(target: Href) {
  const router = useRouter();
  const isNavigationReady = Boolean(useRootNavigationState()?.key);

  useEffect(() => {
    if (!isNavigationReady) return;
    if (router.canGoBack()) router.back();
    else router.replace(target);
  }, [isNavigationReady, router, target]);
}
