import Fuse from 'fuse.js';

import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { removeDiacritics } from '@/utils/texts/removeDiacritics';

export type SearchKey<Option> = {
  name: string;
  getFn: (option: Option) => string;
};

type FlexibleSearch<Option> = { query: string; options: readonly Option[]; config: SearchKey<Option> };

/** Options are compared as they are displayed: names from the service may contain HTML entities. */
export const toSearchText = (text: string) => removeDiacritics(decodeHtmlEntities(text));

type Item<Option> = { option: Option; text: string };
type Index = { fuse: Fuse<Item<unknown>>; getFn: unknown };

const indexes = new WeakMap<readonly unknown[], Index>();

/** Cached per list: it is searched at each keystroke, but indexed once. */
function getIndex<Option>(options: readonly Option[], { name, getFn }: SearchKey<Option>) {
  let index = indexes.get(options);
  if (index?.getFn !== getFn) {
    // Wrapped, because Fuse searches options that are strings as they are, with their diacritics.
    const items = options.map((option): Item<unknown> => ({ option, text: toSearchText(getFn(option)) }));
    const keys = [{ name, getFn: ({ text }: Item<unknown>) => text }];
    index = { fuse: new Fuse(items, { keys, threshold: 0.3, ignoreLocation: true }), getFn };
    indexes.set(options, index);
  }
  return index.fuse as Fuse<Item<Option>>;
}

/** Fuzzy search, best match first. */
export const fuseFlexibleSearch = <Option>({ query, options, config }: FlexibleSearch<Option>): Option[] =>
  getIndex(options, config)
    .search(toSearchText(query))
    .map(({ item }) => item.option);
