import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

import { ROUTES } from '@/constants/routes';

/** A redirect would leave a second portal to go back to. */
export function BackToPortal() {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo(`/${ROUTES.PORTAL}`), [router]));
  return null;
}
