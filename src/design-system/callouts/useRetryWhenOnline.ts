import { useEffect, useEffectEvent } from 'react';

import { watchConnection } from '@/platform/network';
import { afterFrame } from '@/utils/afterFrame';

/** Retries a failed load once the device is online again. */
export function useRetryWhenOnline(onRetry?: () => void) {
  const retry = useEffectEvent(() => onRetry?.());
  useEffect(() => {
    let wasConnected = true;
    let cancel = () => {};
    const stop = watchConnection((isConnected) => {
      // Deferred, because the app refetches some data itself: the component then unmounts.
      if (isConnected && !wasConnected) cancel = afterFrame(retry);
      wasConnected = isConnected;
    });
    return () => {
      stop();
      cancel();
    };
  }, []);
}
