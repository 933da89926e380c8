import { useFocusEffect, useNavigation, useRouter } from 'expo-router';
import { useCallback } from 'react';

import { ROUTES } from '@/constants/routes';

/** A redirect would leave a second portal to go back to. */
export function BackToPortal() {
  const router = useRouter();
  const navigation = useNavigation();
  useFocusEffect(
    useCallback(() => {
      // Members who sign out themselves are on their way already, and may be led on from the portal.
      const timer = setTimeout(() => navigation.isFocused() && router.dismissTo(`/${ROUTES.PORTAL}`));
      return () => clearTimeout(timer);
    }, [navigation, router]),
  );
  return null;
}
