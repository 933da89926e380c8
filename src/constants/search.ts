export const SearchMethod = {
  /** The term is a picked suggestion and is searched as it stands. */
  EXACT: 'exact',
  UPC: 'upc',
  /** Corrects the match of a label capture. Only the app knows this method: it is never sent. */
  UPDATE_LABEL: 'update label',
} as const;
export type SearchMethod = (typeof SearchMethod)[keyof typeof SearchMethod];

/** The tabs of the search results, in their order. */
export const SearchTab = {
  WINES: 'Wines',
  REVIEWS: 'Reviews',
  MEMBERS: 'Members',
} as const;
export type SearchTab = (typeof SearchTab)[keyof typeof SearchTab];

/** Result and term of a label capture whose search found no wine. */
export const NO_LABEL_MATCH = 'none';

/** The page size of the label captures and of a wine's reviews. */
export const FETCH_LIMIT = 50;

/** Suggestions are asked for once the member has stopped typing for this long. */
export const SUGGESTIONS_DELAY_MS = 300;
