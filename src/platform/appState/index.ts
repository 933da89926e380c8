import { AppState } from 'react-native';

type Listeners = {
  onLeave?: () => void;
  onReturn: () => void;
};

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
