import { deviceStorage } from '../pageStorage';
import type { NativeStorage } from './types';

const PREFIX = 'NativeStorage.';

/** Browsers have no earlier installation. To try the migration, fill the entry by hand. */
export const nativeStorage: NativeStorage = {
  async get(key) {
    return deviceStorage.getItem(PREFIX + key);
  },
  async remove(key) {
    deviceStorage.removeItem(PREFIX + key);
  },
};
