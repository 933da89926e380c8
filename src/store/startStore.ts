import { persistStore, REHYDRATE } from 'redux-persist';

import { provideNotices } from '@/api/client/addMonitors';
import { storeOwner } from '@/platform/storeOwner';
import { sendMessage } from '@/store/messages/sendMessage';

import { takeOverStorage } from './persistence/persisted';
import { persistedRootReducer } from './rootReducer';
import { listeners, store, type RootState } from './store';

function isOtherSession(now: RootState, before: RootState) {
  if (!now.auth?.token !== !before.auth?.token) return true;
  const [member, former] = [now, before].map((state) => state.users?.myProfile.iUser);
  return Boolean(member && former && member !== former);
}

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
  listeners.startListening({
    predicate: (action, now, before) => action.type !== REHYDRATE && isOtherSession(now, before),
    effect: (_, { getState }) => {
      // Whoever signed in elsewhere stays signed in when a session that the store no longer knows ends here.
      if (getState().auth.token || storeOwner.isOwner()) takeOverStorage();
    },
  });
  return persistor;
}
