import { AppState } from 'react-native';

type Listeners = {
  /** The app was in use and is no longer. */
  onLeave?: () => void;
  onReturn: () => void;
};

/** Tells when the member leaves the app and comes back to it. Returns what ends the watch. */
export function watchForeground({ onLeave, onReturn }: Listeners): () => void {
  let wasActive = AppState.currentState === 'active';
  const subscription = AppState.addEventListener('change', (state) => {
    const isActive = state === 'active';
    if (isActive && !wasActive) onReturn();
    if (!isActive && wasActive) onLeave?.();
    wasActive = isActive;
  });
  return () => subscription.remove();
}
