import { useRouter } from 'expo-router';

import { ROUTES } from '@/constants/routes';

import { queueNavigation } from './queueNavigation';

/** Goes back, or replaces the screen with home if there is none behind it, as after opening a link. */
export function useGoBack() {
  const router = useRouter();
  return () => queueNavigation(() => (router.canGoBack() ? router.back() : router.replace(`/${ROUTES.HOME}`)));
}
