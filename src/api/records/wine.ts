import type { WineIdentity } from './identity';
import type { LabelImage } from './labelImage';

export type ProReview = {
  iProReview: number;
  ProPublication: string;
  Reviewer?: string;
  Score?: string | number;
  DisplayScore: string;
  ScoreNumeric: number;
  SortDate?: string;
  /** "Subscribe to see review text." when withheld. */
  ReviewText: string;
  ReviewURL?: string;
  fUserEntered: boolean;
};

export type DrinkDate = {
  /** "Personal" marks the member's own window. */
  WindowSource: string;
  BeginConsume?: number;
  /** 9999 is an open end. */
  EndConsume?: number;
};

export type UPCRecord = {
  UPCCode: string;
  /** Reported as wrong for this wine; no longer counts. */
  Flagged: boolean;
};

export type HoldingPlace = { Quantity: number; Size: string; Location?: string; Bin?: string };

export type WineValueEntry = { Size: string; Amount: number; Currency: string };

/** Answer of GET `/wines/{iWine}`. */
export type WineRecord = WineIdentity & {
  /** Newest upload first; the first is the wine's picture. */
  LabelImages: LabelImage[];
  ScoreSummary: { CScore?: number; CNotes: number; PNotes: number; PScore?: number };
  ProReviews: { Publications: { Reviews: ProReview[] }[] };
  ProScoreSummary: { Abbreviation: string; Score: string | number }[];
  /** The inner field is absent while the member has no opinion. */
  LikeIt: { LikeIt?: boolean };
  /** Encoded as it was sent. */
  MyPrivateNote?: string;
  MyHoldings: {
    Summary: { Purchased: number; InCellar: number; Pending: number; Consumed: number };
    InCellar: HoldingPlace[];
    Pending: HoldingPlace[];
    /** One entry per bottle. */
    Consumed: (HoldingPlace & { iBottle: number; ConsumptionDate?: string })[];
  };
  CommunityHoldings: { InCellars: number; Pending: number; Consumed: number };
  DrinkDates: DrinkDate[];
  Value: { MyPrice: WineValueEntry[]; Community: WineValueEntry[]; Auction: WineValueEntry[] };
  UPCCodes?: UPCRecord[];
  /** The other vintages only. */
  Vintages: { Id: number; Vintage: number }[];
};

/** Row of GET `/wines/{iWine}/vintages`. */
export type WineVintage = {
  iWine: number;
  Vintage: number;
  Wine: string;
  MasterVarietal?: string;
  CScore?: number;
  CNotes: number;
  /** Neither host nor ending. */
  ImageFileName?: string;
  /** These two are added by the app. */
  ImageUrl?: string;
  ThumbnailUrl?: string;
};

/** A drinking window; a year that is missing or 9999 leaves that end open. */
export type DrinkDateEntry = {
  /** "Community Dates", or the name of the publication. */
  Source?: string;
  BeginConsume?: number;
  EndConsume?: number;
  /** How many members' windows stand behind the community's years. */
  BeginUsers?: number;
  EndUsers?: number;
};

/** Answer of GET `/wines/{iWine}/dates`: `MY`, `QV` (the community's), then publications by key. */
export type WineDrinkDates = { DrinkDates: Record<string, DrinkDateEntry> };

/** What one bottle of a size is worth to the member. */
export type PersonalValuation = {
  Size: string;
  iSize: number;
  Valuation?: number | null;
  DefaultCurrency: string;
  /** The place of the size among the others. */
  SortUsage: number;
};

export type CommunityAverage = { Size: string; AveragePrice: number; TargetCurrency: string };

export type AuctionAverage = {
  Size: string;
  Price: number;
  TargetCurrency: string;
  /** By which the auction service knows the wine. */
  WineID?: number;
};

/** Answer of GET `/wines/{iWine}/valuation`. */
export type WineValuations = {
  valuations: PersonalValuation[];
  community: CommunityAverage[];
  wmj: AuctionAverage[];
};

/** Answer of GET `/wheretobuy/{iWine}/prices/`. */
export type WinePrices = { winesearcher?: { link?: string } };
