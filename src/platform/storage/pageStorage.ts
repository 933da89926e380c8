type PageStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

/**
 * A browser that is to keep nothing for pages throws at the mere mention of its storage, and a full one at each write,
 * which would leave the page empty. What the app notes lasts as long as the page then.
 */
function openStorage(name: 'localStorage' | 'sessionStorage'): PageStorage {
  const memory = new Map<string, string>();
  let stored: Storage | undefined;
  try {
    stored = window[name];
  } catch {
    // Nothing is kept.
  }
  return {
    getItem: (key) => memory.get(key) ?? stored?.getItem(key) ?? null,
    setItem(key, value) {
      memory.delete(key);
      try {
        if (stored) return stored.setItem(key, value);
      } catch {
        // What could not be replaced would come back at the next start: the token of a session that has ended, say.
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
