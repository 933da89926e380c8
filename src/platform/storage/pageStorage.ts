type PageStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

function createMemory(): PageStorage {
  const entries = new Map<string, string>();
  return {
    getItem: (key) => entries.get(key) ?? null,
    setItem: (key, value) => void entries.set(key, value),
    removeItem: (key) => void entries.delete(key),
  };
}

/**
 * A browser that is to keep nothing for pages throws at the mere mention of its storage, which would leave the page
 * empty. What the app notes lasts as long as the page then.
 */
function openStorage(name: 'localStorage' | 'sessionStorage'): PageStorage {
  try {
    return window[name];
  } catch {
    return createMemory();
  }
}

export const deviceStorage = openStorage('localStorage');
export const tabStorage = openStorage('sessionStorage');
