import { deviceStorage } from '../pageStorage';
import type { NativeStorage } from './types';

const PREFIX = 'NativeStorage.';

/** No earlier installation exists in a browser; whoever tries the take-over fills the entry by hand. */
export const nativeStorage: NativeStorage = {
  async get(key) {
    return deviceStorage.getItem(PREFIX + key);
  },
  async remove(key) {
    deviceStorage.removeItem(PREFIX + key);
  },
};
