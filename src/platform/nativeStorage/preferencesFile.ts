const ENTITIES: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };

const decode = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (entity, decimal?: string, hexadecimal?: string, name?: string) => {
    if (name) return ENTITIES[name] ?? entity;
    return String.fromCodePoint(decimal ? parseInt(decimal, 10) : parseInt(hexadecimal!, 16));
  });

const entryOf = (key: string) => new RegExp(`\\s*<string name="${key}">([^<]*)</string>`);

/** A text from Android's XML form of shared preferences. */
export function readPreference(file: string, key: string) {
  const text = entryOf(key).exec(file)?.[1];
  return text === undefined ? null : decode(text);
}

export const removePreference = (file: string, key: string) => file.replace(entryOf(key), '');
