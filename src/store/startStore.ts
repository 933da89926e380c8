import { persistStore, REHYDRATE } from 'redux-persist';

import { provideNotices } from '@/api/client/addMonitors';
import { storeOwner } from '@/platform/browser/storeOwner';
import { sendMessage } from '@/store/messages/sendMessage';

import { claimStorage } from './persistence/persisted';
import { secureStorage } from './persistence/secureStorage';
import { persistedRootReducer } from './rootReducer';
import type { AuthState } from './session/authSlice';
import { adoptNewerToken } from './session/sessionLifecycle';
import { logoutThunk } from './session/sessionThunks';
import { listeners, store, type RootState } from './store';

function isOtherSession(now: RootState, before: RootState) {
  if (!now.auth?.token !== !before.auth?.token) return true;
  const [member, previous] = [now, before].map((state) => state.users?.myProfile.iUser);
  return Boolean(member && previous && member !== previous);
}

/**
 * Browser tabs share the member's session: a sign-out in one signs out the others. A tab that kept an old token could
 * end the session for all, since the service may renew each token only once.
 */
const followOtherTabs = () =>
  secureStorage.watchItem('persist:auth', (slice) => {
    if (!slice || !store.getState().auth.token) return;
    const stored = slice as Partial<AuthState>;
    if (stored.token) adoptNewerToken(stored);
    else void store.dispatch(logoutThunk());
  });

/** Adds the slices to the store and rehydrates them. Called once, when the module of the provider tree loads. */
export function startStore() {
  store.replaceReducer(persistedRootReducer as unknown as Parameters<typeof store.replaceReducer>[0]);
  provideNotices(sendMessage);
  const persistor = persistStore(store);
  // Immediately, not when idle: the app may end or be reloaded right after a sign-in.
  listeners.startListening({
    predicate: (_, now, before) => now.auth?.token !== before.auth?.token,
    effect: () => void persistor.flush(),
  });
  listeners.startListening({
    predicate: (action, now, before) => action.type !== REHYDRATE && isOtherSession(now, before),
    effect: (_, { getState }) => {
      // An old session that ends here must not end a newer one of another tab.
      if (getState().auth.token || storeOwner.isOwner()) claimStorage();
    },
  });
  followOtherTabs();
  return persistor;
}
