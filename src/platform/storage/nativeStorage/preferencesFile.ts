import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

const entryOf = (key: string) => new RegExp(`\\s*<string name="${key}">([^<]*)</string>`);

/** Reads a string from Android's XML file of shared preferences. */
export function readPreference(file: string, key: string) {
  const text = entryOf(key).exec(file)?.[1];
  return text === undefined ? null : decodeHtmlEntities(text);
}

export const removePreference = (file: string, key: string) => file.replace(entryOf(key), '');
