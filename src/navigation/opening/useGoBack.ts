import { useRouter } from 'expo-router';

import { ROUTES } from '@/constants/routes';

/** Goes back, or replaces the screen with home if there is none behind it, as after opening a link. */
export function useGoBack() {
  const router = useRouter();
  return () => {
    if (router.canGoBack()) router.back();
    else router.replace(`/${ROUTES.HOME}`);
  };
}
