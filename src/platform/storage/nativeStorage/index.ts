import { File, Paths } from 'expo-file-system';

import { readPreference, removePreference } from './preferencesFile';
import type { NativeStorage } from './types';

const file = () => new File(Paths.document.parentDirectory, 'shared_prefs', 'NativeStorage.xml');

export const nativeStorage: NativeStorage = {
  async get(key) {
    const stored = file();
    return stored.exists ? readPreference(await stored.text(), key) : null;
  },
  async remove(key) {
    const stored = file();
    if (!stored.exists) return;
    const text = await stored.text();
    if (readPreference(text, key) !== null) stored.write(removePreference(text, key));
  },
};
