import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { SecureStore } from './types';

export const secureStore: SecureStore = {
  isSecure: true,
  read: (key) => getItemAsync(key),
  write: (key, value) => (value === null ? deleteItemAsync(key) : setItemAsync(key, value)),
  watch: () => {},
};
