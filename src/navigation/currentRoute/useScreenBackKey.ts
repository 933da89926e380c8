import { useEffect, useEffectEvent } from 'react';

import { watchPhoneBackKey } from '@/platform/backKey';

import { useRunWhileFocused } from './useRunWhileFocused';

/** For steps within a screen: while `onBack` is given, Android's back key runs it instead of closing the screen. */
export function useScreenBackKey(onBack: (() => void) | undefined) {
  const runWhileFocused = useRunWhileFocused();
  const goBack = useEffectEvent(() => onBack?.());
  const canGoBack = !!onBack;
  useEffect(() => {
    if (!canGoBack) return undefined;
    return runWhileFocused(() =>
      watchPhoneBackKey(() => {
        goBack();
        return true;
      }),
    );
  }, [canGoBack, runWhileFocused]);
}
