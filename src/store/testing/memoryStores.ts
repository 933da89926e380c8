import type { KeyValueStore } from '@/platform/storage/keyValueStore/types';
import type { SecureStore } from '@/platform/storage/secureStore/types';

export function createMemoryStores() {
  const rows = new Map<string, string>();
  const secrets = new Map<string, string>();
  const watchers = new Map<string, (value: string) => void>();
  const put = (map: Map<string, string>, key: string, value: string | null) =>
    value === null ? void map.delete(key) : void map.set(key, value);

  const keyValueStore: KeyValueStore = {
    read: async (prefix) => [...rows].filter(([key]) => key.startsWith(prefix)),
    write: async (changes) => changes.forEach(([key, value]) => put(rows, key, value)),
  };
  const secureStore: SecureStore = {
    isSecure: true,
    read: async (key) => secrets.get(key) ?? null,
    write: async (key, value) => put(secrets, key, value),
    watch: (key, onWrite) => void watchers.set(key, onWrite),
  };
  const writeInOtherTab = (key: string, value: string) => watchers.get(key)?.(value);
  return { rows, secrets, keyValueStore, secureStore, writeInOtherTab };
}
