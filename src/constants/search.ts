export const SearchMethod = {
  /** The term is a selected suggestion and is searched verbatim. */
  EXACT: 'exact',
  UPC: 'upc',
  /** Corrects the match of a label capture. Used only within the app, never sent. */
  UPDATE_LABEL: 'update label',
} as const;
export type SearchMethod = (typeof SearchMethod)[keyof typeof SearchMethod];

/** Tabs of the search results, in their order. */
export const SearchTab = {
  WINES: 'Wines',
  REVIEWS: 'Reviews',
  MEMBERS: 'Members',
} as const;
export type SearchTab = (typeof SearchTab)[keyof typeof SearchTab];

/** Result and term of a label capture whose search found no wine. Also the location of a bottle that has none. */
export const NO_LABEL_MATCH = 'none';

/** Page size of label captures, reviews, comments and member searches. */
export const FETCH_LIMIT = 50;

/** Debounce delay of the requests for search suggestions. */
export const SUGGESTIONS_DELAY_MS = 300;
