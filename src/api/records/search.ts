import { omit } from 'es-toolkit/object/omit';

import { id, integer, needed, number, or, record, rows, rowsOrNone, text, type Read } from '@/utils/answers/reading';

import { vintages, wineParts } from './identity';

const family = record({
  iMasterFamily: id,
  iWine: id,
  Wine: or(text, ''),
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
export type WineSearchResult = Read<typeof wineFamily>;

/** The search engine that responded. Analytics events include its fields unchanged. */
const searchEngine = record({ Name: text, IndexDate: text, IndexName: text, CommitHash: text, ProxyVersion: text });
export type SearchEngineInfo = Read<typeof searchEngine>;

export const wineSearchSummary = record({
  /** Number of families found. */
  Count: number,
  searchTerm: text,
  /** The year named in the term; 1001 for "NV". */
  vintage: integer,
  SearchEngine: searchEngine,
});
export type WineSearchSummary = Read<typeof wineSearchSummary>;

/** Response of POST `/search/wine/grouped`. */
export const groupedWineSearch = record({
  Results: needed(rowsOrNone(wineFamily)),
  Summary: needed(wineSearchSummary),
});
export type GroupedWineSearchResponse = Read<typeof groupedWineSearch>;

const suggestion = record({ label: needed(text) });
export type AutocompleteSuggestion = Read<typeof suggestion>;

/** Response of GET `/ac/{kind}`. */
export const suggestions = rows(suggestion);
