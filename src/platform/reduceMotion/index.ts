import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { configuration } from '../configuration';

// One subscription for all components: of several handlers with the same code, React Native Web removes only the last.
const watchers = new Set<() => void>();
let subscription: { remove: () => void } | undefined;
let isReduced = false;

function update(isReducedNow: boolean) {
  isReduced = isReducedNow;
  watchers.forEach((listener) => listener());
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

/** Whether the member has turned on "reduce motion" in the system's settings. Always true in UI tests. */
export const useReduceMotion = (): boolean => useSyncExternalStore(watch, () => isReduced) || configuration.isUiTest;
