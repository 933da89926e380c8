import { deviceStorage } from '../pageStorage';
import type { SecureStore } from './types';

const PREFIX = 'secure.';

/** Browsers can't hide data from a page's scripts: this is plain storage under its own prefix. */
export const secureStore: SecureStore = {
  isSecure: false,
  async read(key) {
    return deviceStorage.getItem(PREFIX + key);
  },
  async write(key, value) {
    if (value === null) deviceStorage.removeItem(PREFIX + key);
    else deviceStorage.setItem(PREFIX + key, value);
  },
  watch(key, onWrite) {
    window.addEventListener('storage', (change) => change.key === PREFIX + key && onWrite(change.newValue));
  },
};
