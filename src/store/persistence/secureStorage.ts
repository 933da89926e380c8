import { secureStore } from '@/platform/secureStore';
import { describeFailure } from '@/utils/describeFailure';

/** The storage of `redux-persist` for a small slice that holds secrets. */
export const secureStorage = {
  getItem: async (key: string) => parse(key, await secureStore.read(toSecureKey(key))),
  setItem: (key: string, slice: unknown) => secureStore.write(toSecureKey(key), JSON.stringify(slice)),
  removeItem: (key: string) => secureStore.write(toSecureKey(key), null),
  /** Hands on the slice whenever another tab of the browser has written it. */
  watchItem: (key: string, onWrite: (slice: unknown) => void) =>
    secureStore.watch(toSecureKey(key), (text) => onWrite(parse(key, text))),
};

function parse(key: string, text: string | null) {
  if (!text) return undefined;
  try {
    return JSON.parse(text) as unknown;
  } catch (failure) {
    console.warn(`Stored record ${key} is unreadable`, describeFailure(failure).name);
    return undefined;
  }
}

/** The keys of `redux-persist` hold a colon, which secure stores refuse. */
const toSecureKey = (key: string) => key.replace(/[^\w.-]/g, '.');
