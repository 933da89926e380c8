type PageStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

/**
 * Falls back to memory, which lasts as long as the page. Access to disabled storage throws, and so does each write to
 * full storage, which would leave the page blank.
 */
function openStorage(name: 'localStorage' | 'sessionStorage'): PageStorage {
  const memory = new Map<string, string>();
  let stored: Storage | undefined;
  try {
    stored = window[name];
  } catch {
    // Falls back to memory.
  }
  return {
    getItem: (key) => memory.get(key) ?? stored?.getItem(key) ?? null,
    setItem(key, value) {
      memory.delete(key);
      try {
        if (stored) return stored.setItem(key, value);
      } catch {
        // Otherwise the old value would return at the next start, such as the token of a session that has ended.
        stored?.removeItem(key);
      }
      memory.set(key, value);
    },
    removeItem(key) {
      memory.delete(key);
      stored?.removeItem(key);
    },
  };
}

export const deviceStorage = openStorage('localStorage');
export const tabStorage = openStorage('sessionStorage');
