import { persistStore } from 'redux-persist';

import { provideNotices } from '@/api/client/addMonitors';
import { sendMessage } from '@/store/messages/sendMessage';

import { persistedRootReducer } from './rootReducer';
import { listeners, store } from './store';

/** Gives the store its slices and starts to restore them. The provider tree calls it once, when its code loads. */
export function startStore() {
  store.replaceReducer(persistedRootReducer as unknown as Parameters<typeof store.replaceReducer>[0]);
  provideNotices(sendMessage);
  const persistor = persistStore(store);
  // At once, not when the app has time: it may end or be reloaded right after a sign-in.
  listeners.startListening({
    predicate: (_, now, before) => now.auth?.token !== before.auth?.token,
    effect: () => void persistor.flush(),
  });
  return persistor;
}
