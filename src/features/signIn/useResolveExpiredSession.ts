import { useRouter } from 'expo-router';
import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { selectIsSessionBusy, selectToken } from '@/store/session/authSlice';
import { isSignedIn } from '@/store/session/isSignedIn';
import { renewSession } from '@/store/session/sessionLifecycle';
import { useAppSelector } from '@/store/store';

/**
 * A session that can't be renewed may run out while the app is open, and one of an earlier installation take longer to
 * take over than the app waits at its start. The screens for members who are not signed in then end it, or make way for
 * it. Tells whether a session is under way.
 */
export function useResolveExpiredSession({ isFormAtWork = false } = {}): boolean {
  const router = useRouter();
  const isFocused = useIsFocused();
  const token = useAppSelector(selectToken);

  const settle = useEffectEvent(() => {
    // A sign-in through the form knows its own way.
    if (isFormAtWork) return;
    if (isSignedIn(token)) router.replace('/');
    else void renewSession('start');
  });

  useEffect(() => {
    if (!token || !isFocused) return undefined;
    // Whoever signs out arrives here just before the session ends, and isn't to be sent back.
    const timer = setTimeout(() => settle());
    return () => clearTimeout(timer);
  }, [isFocused, token]);

  return useAppSelector(selectIsSessionBusy);
}
