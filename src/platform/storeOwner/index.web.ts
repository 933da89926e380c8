import { generateUUID } from '../uuid';
import type { StoreOwner } from './types';

const KEY = 'StoreOwner';

/** The session that the store held when this tab was opened, or that has begun here since. */
let own = localStorage.getItem(KEY);

export const storeOwner: StoreOwner = {
  isOwner: () => localStorage.getItem(KEY) === own,
  takeOver() {
    own = generateUUID();
    localStorage.setItem(KEY, own);
  },
};
