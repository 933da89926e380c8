import { deviceStorage } from '../../storage/pageStorage';
import { generateUUID } from '../../uuid';
import type { StoreOwner } from './types';

const KEY = 'StoreOwner';

/** Id of the session that was stored when this tab opened, or that has begun here since. */
let own = deviceStorage.getItem(KEY);

export const storeOwner: StoreOwner = {
  isOwner: () => deviceStorage.getItem(KEY) === own,
  takeOver() {
    own = generateUUID();
    deviceStorage.setItem(KEY, own);
  },
};
