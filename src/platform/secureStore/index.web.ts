import type { SecureStore } from './types';

const PREFIX = 'secure.';

/** Browsers keep nothing secret from the scripts of a page: this is a plain store under its own prefix. */
export const secureStore: SecureStore = {
  isSecure: false,
  async read(key) {
    return localStorage.getItem(PREFIX + key);
  },
  async write(key, value) {
    if (value === null) localStorage.removeItem(PREFIX + key);
    else localStorage.setItem(PREFIX + key, value);
  },
  watch(key, onWrite) {
    window.addEventListener('storage', (change) => change.key === PREFIX + key && onWrite(change.newValue));
  },
};
