import { secureStore } from '@/platform/storage/secureStore';

import { readStored } from './readStored';

/** The keys of `redux-persist` hold a colon, which secure stores refuse. */
const toSecureKey = (key: string) => key.replace(/[^\w.-]/g, '.');

const parse = (key: string, text: string | null) => (text ? readStored(key, text) : undefined);

/** The storage of `redux-persist` for a small slice that holds secrets. */
export const secureStorage = {
  getItem: async (key: string) => parse(key, await secureStore.read(toSecureKey(key))),
  setItem: (key: string, slice: unknown) => secureStore.write(toSecureKey(key), JSON.stringify(slice)),
  removeItem: (key: string) => secureStore.write(toSecureKey(key), null),
  /** Hands on the slice whenever another tab of the browser has written it. */
  watchItem: (key: string, onWrite: (slice: unknown) => void) =>
    secureStore.watch(toSecureKey(key), (text) => onWrite(parse(key, text))),
};
