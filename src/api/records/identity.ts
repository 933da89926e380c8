/** What names a wine in lists. A part that the service does not know is "Unknown" or absent. */
export type ShortWineIdentity = {
  iWine: number;
  Wine: string;
  /** 1001 on a non-vintage wine. */
  Vintage: number;
  Varietal?: string;
  Color?: string;
  Country?: string;
  Region?: string;
  SubRegion?: string;
  Appellation?: string;
};

export type WineIdentity = ShortWineIdentity & {
  Type?: string;
  Producer?: string;
  MasterVarietal?: string;
  Designation?: string;
  Vineyard?: string;
  /** All parts of the place as one text: "USA, California, Napa Valley". */
  Locale?: string;
};
