import { useFocusEffect, useRouter, type Href } from 'expo-router';
import { useCallback } from 'react';

import { ROUTES } from '@/constants/routes';

/** A redirect would leave a second portal to go back to. */
export function BackToPortal() {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo(`/${ROUTES.PORTAL}` as Href), [router]));
  return null;
}
