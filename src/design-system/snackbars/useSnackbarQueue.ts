import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';

import { selectSnackbarIdToDismiss } from '@/store/preferences/preferencesSlice';
import { selectSnackbar } from '@/store/messages/snackbarSlice';
import { useOnSignOut } from '@/store/session/useOnSignOut';
import type { RootState } from '@/store/store';

import { addMessage, removeId, removeKey, removeMemberActions, type SnackbarQueue } from './snackbarQueue';

/** The visible messages. Only the oldest has a timer, so none expires before an older one. */
export function useSnackbarQueue() {
  const store = useStore<RootState>();
  const [queue, setQueue] = useState<SnackbarQueue>([]);

  // Subscribes to the store directly: of two messages sent in the same tick, a component would only see the second.
  useEffect(() => {
    let lastMessage: unknown;
    let lastDismissed = selectSnackbarIdToDismiss(store.getState());
    const receive = () => {
      const state = store.getState();
      const message = selectSnackbar(state);
      if (message !== lastMessage) {
        lastMessage = message;
        if (message.message) setQueue((current) => addMessage(current, message));
      }
      const dismissed = selectSnackbarIdToDismiss(state);
      if (dismissed !== lastDismissed) {
        lastDismissed = dismissed;
        if (dismissed) setQueue((current) => removeId(current, dismissed));
      }
    };
    receive();
    return store.subscribe(receive);
  }, [store]);

  // Otherwise the next member could act for the previous one. Other messages stay, such as why the session ended.
  useOnSignOut(() => setQueue(removeMemberActions));

  useEffect(() => {
    const oldest = queue.at(-1);
    if (!oldest) return;
    const { key, initialTimeout, startTime, onTimeout } = oldest;
    const remove = () => setQueue((current) => removeKey(current, key));
    if (typeof initialTimeout !== 'number' || Number.isNaN(initialTimeout)) {
      remove();
      return;
    }
    const expire = () => {
      try {
        onTimeout?.();
      } finally {
        remove();
      }
    };
    const timer = setTimeout(expire, Math.max(0, initialTimeout - (Date.now() - startTime)));
    return () => clearTimeout(timer);
  }, [queue]);

  return [queue, setQueue] as const;
}
