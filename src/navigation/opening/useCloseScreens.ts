import { useNavigationContainerRef, useRouter } from 'expo-router';

import { ROUTES } from '@/constants/routes';

import { queueNavigation } from './queueNavigation';

/** Closes `count` screens, starting with this one. If there is none below, home replaces the last. */
export function useCloseScreens() {
  const router = useRouter();
  const navigation = useNavigationContainerRef();
  return (count: number) =>
    queueNavigation(() => {
      for (let left = count; left > 0; left--) {
        if (!navigation.canGoBack()) return router.replace(`/${ROUTES.HOME}`);
        navigation.goBack();
      }
    });
}
