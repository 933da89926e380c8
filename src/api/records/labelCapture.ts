import { id, required, withDefault, record, rowsOrEmpty, text, type Infer } from '@/utils/parsing/schema';

import { moreWineParts, vintage, wineParts } from './identity';
import { wineFamily, wineSearchSummary } from './search';

const capture = record({
  iCapture: required(id),
  iWine: id,
  Wine: text,
  Vintage: vintage,
  ...wineParts,
  ...moreWineParts,
  ImageUrl: text,
  UploadDate: text,
  /** Recognized text, "none" if there was none. */
  SelectedResult: text,
  iMap: id,
  Category: text,
  SortWine: text,
  SortProducer: text,
  DisplayVarietal: text,
  ThumbnailUrl: text,
});

/** A label photo that the member searched with. Without `iMap` it is not matched to a wine; `null` is read as 0. */
export function labelCapture(value: unknown): Infer<typeof capture> | undefined {
  const read = capture(value);
  const isMatched = read?.iWine !== undefined && 'iMap' in (value as object);
  return isMatched ? { iMap: 0, ...read } : read;
}
export type LabelCapture = Infer<typeof labelCapture> & {
  /** The search term, "none" if there was none. Only known for photos taken on this device. */
  labelSearchTerm?: string;
  /** The year in the search. */
  vintage?: number;
  /** `labelSearchTerm` from before the member matched the photo to a wine. */
  originalSearchTerm?: string;
};

/** Response of POST `/images/wine/search`. */
export const labelSearchResponse = record({
  iCapture: required(id),
  captureUrl: withDefault(text, ''),
  /** Recognized text: a name and a vintage. Absent if there was none. */
  labelSearchTerm: text,
  summary: withDefault(wineSearchSummary, {}),
  data: required(rowsOrEmpty(wineFamily)),
});
export type LabelSearchResponse = Infer<typeof labelSearchResponse>;

/** Response of POST `/images/wine/{iWine}/labels`. */
export const addedLabel = record({ data: record({ FileName: text, iLabel: id, iWine: id }) });
