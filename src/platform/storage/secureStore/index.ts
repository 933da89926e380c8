import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { SecureStore } from './types';

/** iOS may start the app in the background while the iPhone is locked. By default, it couldn't read the session then. */
const options = { keychainAccessible: AFTER_FIRST_UNLOCK };

export const secureStore: SecureStore = {
  isSecure: true,
  read: (key) => getItemAsync(key),
  write: (key, value) => (value === null ? deleteItemAsync(key) : setItemAsync(key, value, options)),
  watch: () => {},
};
