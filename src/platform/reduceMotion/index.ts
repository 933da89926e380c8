import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

import { configuration } from '../configuration';

/** Whether the member asked the system for less movement. Tests that press buttons always do. */
export function useReduceMotion(): boolean {
  const [isReduced, setIsReduced] = useState(false);

  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setIsReduced);
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setIsReduced);
    return () => subscription.remove();
  }, []);

  return isReduced || configuration.isUiTest;
}
