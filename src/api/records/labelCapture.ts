import type { WineIdentity } from './identity';
import type { WineSearchResult, WineSearchSummary } from './search';

/** A label photo that the member searched with. Without `iMap` it is not matched to a wine. */
export type LabelCapture = Partial<WineIdentity> & {
  iCapture: number;
  ImageUrl: string;
  UploadDate: string;
  /** The text that was read, "none" when there was none. */
  SelectedResult?: string;
  iMap?: number;
  /** What was searched for, "none" when nothing was; known of photos taken on this device. */
  labelSearchTerm?: string;
  /** The year that was searched for. */
  vintage?: number;
  /** `labelSearchTerm` as it was before the member matched the photo to a wine. */
  originalSearchTerm?: string;
  Category?: string;
  SortWine?: string;
  SortProducer?: string;
  DisplayVarietal?: string;
  ThumbnailUrl?: string;
};

export type LabelCaptureSummary = { Rows: number; Captures: number; Mapped: number; Unmapped: number; Bytes: number };

/** Answer of GET `/my/activity/labelsearches`. */
export type LabelCapturesResponse = { Results: LabelCapture[]; Summary: LabelCaptureSummary };

/** Answer of POST `/images/wine/search`. */
export type LabelSearchResponse = {
  iCapture: number;
  captureUrl: string;
  /** The text that was read: a name and a vintage. Absent when there was none. */
  labelSearchTerm?: string;
  summary: Omit<WineSearchSummary, 'searchTerm'> & { searchTerm?: string };
  data: WineSearchResult[];
};
