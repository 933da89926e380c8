import Fuse from 'fuse.js';

import { removeDiacritics } from '@/utils/texts/removeDiacritics';

export type SearchKey<Option> = {
  name: string;
  /** Returns the text to search, without diacritics. */
  getFn: (option: Option) => string;
};

type FlexibleSearch<Option> = { query: string; options: readonly Option[]; config: SearchKey<Option> };

type Index = { fuse: Fuse<unknown>; getFn: unknown };

const indexes = new WeakMap<readonly unknown[], Index>();

/** Cached per list: it is searched at each keystroke, but indexed once. */
function getIndex<Option>(options: readonly Option[], { name, getFn }: SearchKey<Option>) {
  let index = indexes.get(options);
  if (index?.getFn !== getFn) {
    const fuse = new Fuse(options, { keys: [{ name, getFn }], threshold: 0.3, ignoreLocation: true });
    index = { fuse: fuse as Fuse<unknown>, getFn };
    indexes.set(options, index);
  }
  return index.fuse as Fuse<Option>;
}

/** Fuzzy search, best match first. */
export const fuseFlexibleSearch = <Option>({ query, options, config }: FlexibleSearch<Option>): Option[] =>
  getIndex(options, config)
    .search(removeDiacritics(query))
    .map(({ item }) => item);
