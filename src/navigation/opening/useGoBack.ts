import { useRouter } from 'expo-router';

import { ROUTES } from '@/constants/routes';

/** Goes back, or puts home in place of a screen with nothing behind it, as links leave them. */
export function useGoBack() {
  const router = useRouter();
  return () => {
    if (router.canGoBack()) router.back();
    else router.replace(`/${ROUTES.HOME}`);
  };
}
