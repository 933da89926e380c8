import { retry } from 'es-toolkit/function/retry';

import { secureStore } from '@/platform/storage/secureStore';

import { readStored } from './readStored';

/** The keys of `redux-persist` contain a colon, which secure stores reject. */
const toSecureKey = (key: string) => key.replace(/[^\w.-]/g, '.');

/**
 * Android's key store fails at times, and works again a moment later. After a failed read, the member would be signed
 * out, and the empty session would replace the stored one. After a failed write, an older session would return.
 */
const insist = <Result>(run: () => Promise<Result>) => retry(run, { retries: 3, delay: 300 });

/** False from a failed read to the next sign-in: the signed-out state must not replace the stored session. */
let isReplaceable = false;

const parse = (key: string, text: string | null) => (text ? readStored(key, text) : undefined);

/** `redux-persist` storage for a small slice with secrets. */
export const secureStorage = {
  async getItem(key: string) {
    const text = await insist(() => secureStore.read(toSecureKey(key)));
    isReplaceable = true;
    return parse(key, text);
  },
  async setItem(key: string, slice: { token?: unknown }) {
    isReplaceable ||= !!slice.token;
    if (!isReplaceable) return;
    const written = insist(() => secureStore.write(toSecureKey(key), JSON.stringify(slice)));
    // Removing needs no key, so it also works while the key store fails.
    await (slice.token ? written : written.catch(() => secureStorage.removeItem(key)));
  },
  removeItem: (key: string) => secureStore.write(toSecureKey(key), null),
  /** Calls `onWrite` whenever another browser tab has written the slice. */
  watchItem: (key: string, onWrite: (slice: unknown) => void) =>
    secureStore.watch(toSecureKey(key), (text) => onWrite(parse(key, text))),
};
