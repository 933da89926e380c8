import { useIsFocused } from 'expo-router/react-navigation';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { renewSession } from '@/store/session/settleSession';
import { selectIsSessionBusy, selectToken } from '@/store/session/authSlice';
import { isSessionValid } from '@/store/session/isSessionValid';
import { useAppSelector } from '@/store/store';

/**
 * A session may run out while the app is open. The screens for members who are not signed in then renew it, or end
 * it when that fails, and make way as soon as it is valid again. Tells whether something is under way.
 */
export function useSettleExpiredSession({ isFormAtWork = false } = {}): boolean {
  const router = useRouter();
  const isFocused = useIsFocused();
  const { track } = useMixpanel();
  const token = useAppSelector(selectToken);
  const isBusy = useAppSelector(selectIsSessionBusy);
  const triedToken = useRef<typeof token>(undefined);

  const settle = useEffectEvent(() => {
    if (isSessionValid(token)) {
      // A sign-in through the form knows its own way.
      if (!isFormAtWork) router.replace('/');
    } else if (triedToken.current !== token) {
      triedToken.current = token;
      void renewSession(track, 'refresh on app start');
    }
  });

  useEffect(() => {
    if (token && isFocused && !isBusy) settle();
  }, [isBusy, isFocused, token]);

  return isBusy;
}
