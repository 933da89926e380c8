import { secureStore } from '@/platform/secureStore';
import { describeFailure } from '@/utils/describeFailure';

/** The storage of `redux-persist` for a small slice that holds secrets. */
export const secureStorage = {
  async getItem(key: string) {
    const text = await secureStore.read(toSecureKey(key));
    if (!text) return undefined;
    try {
      return JSON.parse(text) as unknown;
    } catch (failure) {
      console.warn(`Stored record ${key} is unreadable`, describeFailure(failure).name);
      return undefined;
    }
  },
  setItem: (key: string, slice: unknown) => secureStore.write(toSecureKey(key), JSON.stringify(slice)),
  removeItem: (key: string) => secureStore.write(toSecureKey(key), null),
};

/** The keys of `redux-persist` hold a colon, which secure stores refuse. */
const toSecureKey = (key: string) => key.replace(/[^\w.-]/g, '.');
