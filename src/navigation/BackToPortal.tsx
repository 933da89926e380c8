import { useFocusEffect, useNavigation, useRouter } from 'expo-router';
import { useCallback } from 'react';

import { ROUTES } from '@/constants/routes';

/** Not a `Redirect`, which would leave a second portal to go back to. */
export function BackToPortal() {
  const router = useRouter();
  const navigation = useNavigation();
  useFocusEffect(
    useCallback(() => {
      // Signing out manually already navigates to the portal, and may continue from there.
      const timer = setTimeout(() => navigation.isFocused() && router.dismissTo(`/${ROUTES.PORTAL}`));
      return () => clearTimeout(timer);
    }, [navigation, router]),
  );
  return null;
}
