import { useEffect, useState } from 'react';

import { watchForeground } from '@/platform/appState';

/** Whether the app is in use. */
export function useIsForeground() {
  const [isForeground, setIsForeground] = useState(true);
  useEffect(
    () => watchForeground({ onLeave: () => setIsForeground(false), onReturn: () => setIsForeground(true) }),
    [],
  );
  return isForeground;
}
