import { omit } from 'es-toolkit/object/omit';

import {
  byKey,
  id,
  integer,
  required,
  number,
  withDefault,
  record,
  rows,
  rowsOrEmpty,
  text,
  type Infer,
} from '@/utils/parsing/schema';

import { vintages, wineParts } from './identity';

const family = record({
  iMasterFamily: id,
  iWine: id,
  Wine: withDefault(text, ''),
  ImageUrl: text,
  ...wineParts,
  MasterVarietal: text,
  Vintages: vintages,
});

/** A wine with all its vintages. A single wine without `iMasterFamily` is treated as its own family. */
export function wineFamily(value: unknown) {
  const read = family(value);
  const iMasterFamily = read?.iMasterFamily ?? read?.iWine;
  return read && iMasterFamily ? { ...omit(read, ['iWine']), iMasterFamily } : undefined;
}
export type WineSearchResult = Infer<typeof wineFamily>;

/** The search engine that responded. Analytics events include its fields unchanged. */
const searchEngine = byKey(text);
export type SearchEngineInfo = { [Field in string]?: string };

export const wineSearchSummary = record({
  /** Number of families found. */
  Count: number,
  searchTerm: text,
  /** The year named in the term; 1001 for "NV". */
  vintage: integer,
  SearchEngine: searchEngine,
});
export type WineSearchSummary = Infer<typeof wineSearchSummary>;

/** Response of POST `/search/wine/grouped`. */
export const groupedWineSearch = record({
  Results: required(rowsOrEmpty(wineFamily)),
  Summary: required(wineSearchSummary),
});
export type GroupedWineSearchResponse = Infer<typeof groupedWineSearch>;

const suggestion = record({ label: required(text) });
export type AutocompleteSuggestion = Infer<typeof suggestion>;

/** Response of GET `/ac/{kind}`. */
export const suggestions = rows(suggestion);
