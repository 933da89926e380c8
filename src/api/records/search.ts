/** A wine family: one wine with all its vintages. */
export type WineSearchResult = {
  iMasterFamily: number;
  Wine: string;
  ImageUrl?: string;
  Color?: string;
  Varietal?: string;
  MasterVarietal?: string;
  Country?: string;
  Region?: string;
  SubRegion?: string;
  Appellation?: string;
  Vintages: { iWine: number; Vintage: number }[];
};

/** Which engine answered; its fields are reported as they come. */
export type SearchEngineInfo = {
  Name?: string;
  IndexDate?: string;
  IndexName?: string;
  CommitHash?: string;
  ProxyVersion?: string;
};

export type WineSearchSummary = {
  /** Families found. */
  Count: number;
  searchTerm: string;
  /** The year named in the term; 1001 for "NV". */
  vintage?: number;
  SearchEngine?: SearchEngineInfo;
};

/** Answer of POST `/search/wine/grouped`. */
export type GroupedWineSearchResponse = { Results: WineSearchResult[]; Summary: WineSearchSummary };

/** Entry of GET `/ac/{kind}`. */
export type AutocompleteSuggestion = { label: string };
