import type { PersistedState } from 'redux-persist';

import type { KeyValueStore } from '@/platform/keyValueStore/types';

import { sectionStorage, type Collection } from './sectionStorage';

type Sections = Record<string, Record<string, unknown>>;

const VERSION = '_persist';

const toRows = (sections: Sections) =>
  Object.fromEntries(
    Object.entries(sections).flatMap(([section, fields]) =>
      section === VERSION
        ? [[section, fields]]
        : Object.entries(fields).map(([name, value]) => [`${section}.${name}`, value]),
    ),
  ) as Record<string, unknown>;

function toSections(rows: Record<string, unknown>) {
  const sections: Sections = {};
  for (const [row, value] of Object.entries(rows)) {
    const [section, name] = row.split('.') as [string, string?];
    if (name) (sections[section] ??= {})[name] = value;
    else sections[section] = value as Sections[string];
  }
  return sections as Sections & PersistedState;
}

/** For a record of several sections. Each of their fields is stored by itself, so that only what changed is written. */
export function recordStorage(rows: KeyValueStore, collections: Record<string, Record<string, Collection>>) {
  const storage = sectionStorage(rows, toRows(collections) as Record<string, Collection>);
  return {
    removeItem: storage.removeItem,
    async getItem(key: string) {
      const stored = await storage.getItem(key);
      return stored && toSections(stored);
    },
    setItem: (key: string, sections: Sections) => storage.setItem(key, toRows(sections)),
  };
}
