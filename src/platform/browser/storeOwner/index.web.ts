import { deviceStorage } from '../../storage/pageStorage';
import { generateUUID } from '../../uuid';
import type { StoreOwner } from './types';

const KEY = 'StoreOwner';

/** The session that the store held when this tab was opened, or that has begun here since. */
let own = deviceStorage.getItem(KEY);

export const storeOwner: StoreOwner = {
  isOwner: () => deviceStorage.getItem(KEY) === own,
  takeOver() {
    own = generateUUID();
    deviceStorage.setItem(KEY, own);
  },
};
