import { useRouter } from 'expo-router';
import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { selectIsSessionBusy, selectToken } from '@/store/session/authSlice';
import { isSignedIn } from '@/store/session/isSignedIn';
import { renewSession } from '@/store/session/sessionLifecycle';
import { useAppSelector } from '@/store/store';

/**
 * For the screens of members who aren't signed in. Ends a session that can't be renewed and has expired while the app
 * was open. Opens the app if a session was adopted from an earlier installation, which may take longer than the app
 * waits at start-up. Returns whether a token is being requested.
 */
export function useResolveExpiredSession({ isFormBusy = false } = {}): boolean {
  const router = useRouter();
  const isFocused = useIsFocused();
  const token = useAppSelector(selectToken);

  const resolve = useEffectEvent(() => {
    // After a sign-in, the form navigates itself.
    if (isFormBusy) return;
    if (isSignedIn(token)) router.replace('/');
    else void renewSession('start');
  });

  useEffect(() => {
    if (!token || !isFocused) return undefined;
    // Deferred: after a sign-out this screen opens just before the session ends, and must not send the member back.
    const timer = setTimeout(() => resolve());
    return () => clearTimeout(timer);
  }, [isFocused, token]);

  return useAppSelector(selectIsSessionBusy);
}
