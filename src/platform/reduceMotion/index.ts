import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { configuration } from '../configuration';

// One subscription serves all components: react-native-web removes only one of several.
const watchers = new Set<() => void>();
let subscription: { remove: () => void } | undefined;
let isReduced = false;

function update(isReducedNow: boolean) {
  isReduced = isReducedNow;
  watchers.forEach((tell) => tell());
}

function watch(onChange: () => void) {
  watchers.add(onChange);
  if (!subscription) {
    subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', update);
    void AccessibilityInfo.isReduceMotionEnabled().then(update);
  }
  return () => {
    watchers.delete(onChange);
    if (watchers.size) return;
    subscription?.remove();
    subscription = undefined;
  };
}

/** Whether the member asked the system for less movement. Tests that press buttons always do. */
export const useReduceMotion = (): boolean => useSyncExternalStore(watch, () => isReduced) || configuration.isUiTest;
