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

/** A wine family: one wine with all its vintages. The record of a single wine stands for a family of its own. */
export function wineFamily(value: unknown) {
  const read = family(value);
  const iMasterFamily = read?.iMasterFamily ?? read?.iWine;
  return read && iMasterFamily ? { ...omit(read, ['iWine']), iMasterFamily } : undefined;
}
export type WineSearchResult = Read<typeof wineFamily>;

/** Which engine answered; its fields are reported as they come. */
const searchEngine = record({ Name: text, IndexDate: text, IndexName: text, CommitHash: text, ProxyVersion: text });
export type SearchEngineInfo = Read<typeof searchEngine>;

export const wineSearchSummary = record({
  /** Families found. */
  Count: number,
  searchTerm: text,
  /** The year named in the term; 1001 for "NV". */
  vintage: integer,
  SearchEngine: searchEngine,
});
export type WineSearchSummary = Read<typeof wineSearchSummary>;

/** Answer of POST `/search/wine/grouped`. */
export const groupedWineSearch = record({
  Results: needed(rowsOrNone(wineFamily)),
  Summary: needed(wineSearchSummary),
});
export type GroupedWineSearchResponse = Read<typeof groupedWineSearch>;

const suggestion = record({ label: needed(text) });
export type AutocompleteSuggestion = Read<typeof suggestion>;

/** Answer of GET `/ac/{kind}`. */
export const suggestions = rows(suggestion);
