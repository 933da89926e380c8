import Fuse from 'fuse.js';

import { toSearchText } from '@/utils/texts/toSearchText';

export type SearchKey<Option> = { name: string; getFn: (option: Option) => string };

type FlexibleSearch<Option> = { query: string; options: readonly Option[]; config: SearchKey<Option> };

type Index = { fuse: Fuse<string>; getFn: unknown };

const indexes = new WeakMap<readonly unknown[], Index>();

/** Cached per list: it is searched at each keystroke, but indexed once. */
function getIndex<Option>(options: readonly Option[], { getFn }: SearchKey<Option>) {
  let index = indexes.get(options);
  if (index?.getFn !== getFn) {
    const texts = options.map((option) => toSearchText(getFn(option)));
    index = { fuse: new Fuse(texts, { threshold: 0.3, ignoreLocation: true }), getFn };
    indexes.set(options, index);
  }
  return index.fuse;
}

/** Fuzzy search, best match first. */
export const fuseFlexibleSearch = <Option>({ query, options, config }: FlexibleSearch<Option>): Option[] =>
  getIndex(options, config)
    .search(toSearchText(query).trim())
    .map(({ refIndex }) => options[refIndex] as Option);
