import type { StoreOwner } from './types';

export const storeOwner: StoreOwner = { isOwner: () => true, takeOver: () => {} };
