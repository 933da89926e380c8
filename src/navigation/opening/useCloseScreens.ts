import { useNavigationContainerRef, useRouter } from 'expo-router';

import { ROUTES } from '@/constants/routes';

/** Closes as many screens as asked, from this one down. Where nothing lies below them, home takes their place. */
export function useCloseScreens() {
  const router = useRouter();
  const navigation = useNavigationContainerRef();
  return (count: number) => {
    for (let left = count; left > 0; left--) {
      if (!navigation.canGoBack()) return router.replace(`/${ROUTES.HOME}`);
      navigation.goBack();
    }
  };
}
