import { useEffect, useState } from 'react';

import { watchForeground } from '@/platform/appState';

export function useIsForeground() {
  const [isForeground, setIsForeground] = useState(true);
  useEffect(
    () => watchForeground({ onLeave: () => setIsForeground(false), onReturn: () => setIsForeground(true) }),
    [],
  );
  return isForeground;
}
