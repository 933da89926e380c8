import { useRootNavigationState, useRouter, type Href } from 'expo-router';
import { useEffect } from 'react';

/** For routes that show nothing of their own: goes back, or on to the target when nothing lies behind. */
export function useGoBackOr(target: Href) {
  const router = useRouter();
  const isNavigationReady = Boolean(useRootNavigationState()?.key);

  useEffect(() => {
    if (!isNavigationReady) return;
    if (router.canGoBack()) router.back();
    else router.replace(target);
  }, [isNavigationReady, router, target]);
}
