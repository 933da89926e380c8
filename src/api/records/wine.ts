import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import {
  byKey,
  flag,
  id,
  note,
  required,
  number,
  withDefault,
  record,
  rows,
  rowsOrEmpty,
  text,
  type Infer,
} from '@/utils/parsing/schema';

import { moreWineParts, vintage, wineParts } from './identity';
import { labelImage } from './labelImage';

const proReview = record({
  iProReview: id,
  ProPublication: text,
  Reviewer: text,
  Score: text,
  DisplayScore: text,
  ScoreNumeric: number,
  SortDate: text,
  /** "Subscribe to see review text." when withheld. */
  ReviewText: text,
  ReviewURL: text,
  fUserEntered: flag,
});
export type ProReview = Infer<typeof proReview>;

const drinkDate = record({
  /** "Personal" marks the member's own window. */
  WindowSource: text,
  BeginConsume: number,
  /** 9999 if open-ended. */
  EndConsume: number,
});
export type DrinkDate = Infer<typeof drinkDate>;

const productCode = record({
  UPCCode: required(text),
  /** Reported as wrong for this wine, so the app ignores it. */
  Flagged: flag,
});
export type UPCRecord = Infer<typeof productCode>;

const places = rows(record({ Quantity: number, Size: text, Location: text, Bin: text }));

const amount = record({ Size: text, Amount: required(number), Currency: text });
export type WineValueEntry = Infer<typeof amount>;

/** Wines without a score may have 0. */
const score = (value: unknown) => number(value) || undefined;

/** Each part has its own card: one that can't be parsed affects only that card. */
export const wineRecord = record({
  iWine: required(id),
  Wine: text,
  Vintage: vintage,
  ...wineParts,
  ...moreWineParts,
  /** Newest upload first. The first is the wine's image. */
  LabelImages: rows(labelImage),
  ScoreSummary: record({ CScore: score, CNotes: number, PNotes: number, PScore: text }),
  ProReviews: record({ Publications: rows(record({ Reviews: rows(proReview) })) }),
  ProScoreSummary: rows(record({ Abbreviation: required(text), Score: required(text) })),
  /** The inner field is absent while the member has no opinion. */
  LikeIt: record({ LikeIt: flag }),
  /** With HTML entities, as it was saved. */
  MyPrivateNote: note,
  MyHoldings: record({
    Summary: record({ Purchased: number, InCellar: number, Pending: number, Consumed: number }),
    InCellar: places,
    Pending: places,
    /** One entry per bottle. */
    Consumed: places,
  }),
  CommunityHoldings: record({ InCellars: number, Pending: number, Consumed: number }),
  DrinkDates: rows(drinkDate),
  Value: record({ MyPrice: rows(amount), Community: rows(amount), Auction: rows(amount) }),
  UPCCodes: rows(productCode),
  Vintages: withDefault(rows(record({ Id: required(id), iWine: id, Vintage: required(vintage) })), []),
});

/** Response of GET `/wines/{iWine}`. The service omits the wine itself from its vintages: it is added last. */
export function wine(value: unknown) {
  const read = wineRecord(value);
  if (!read) return undefined;
  const { Vintages, Vintage, iWine } = read;
  const others = Vintages.map(({ Id, ...other }) => ({ iWine: Id, ...other }));
  return { ...read, Vintages: Vintage === undefined ? others : [...others, { iWine, Vintage }] };
}
export type Wine = Infer<typeof wine>;

export const vintageRow = record({
  iWine: required(id),
  Vintage: required(vintage),
  Wine: text,
  MasterVarietal: text,
  CScore: score,
  CNotes: number,
  /** Without host and file extension. */
  ImageFileName: text,
});
export type WineVintage = Infer<typeof vintageRow> & {
  /** These two are added by the app. */
  ImageUrl?: string;
  ThumbnailUrl?: string;
};

/** Response of GET `/wines/{iWine}/vintages`. */
export const wineVintages = rowsOrEmpty(vintageRow);

/** A drinking window, open-ended where a year is missing or 9999. */
export const drinkDateEntry = record({
  /** "Community Dates", or the name of the publication. */
  Source: text,
  BeginConsume: number,
  EndConsume: number,
  /** Number of members whose windows the community's years are based on. */
  BeginUsers: number,
  EndUsers: number,
});
export type DrinkDateEntry = Infer<typeof drinkDateEntry>;

export const drinkDateEntries = byKey(drinkDateEntry);

/** Response of GET `/wines/{iWine}/dates`: `MY`, `QV` (the community's), then publications by key. */
export const wineDrinkDates = record({ DrinkDates: required((windows) => drinkDateEntries(windows ?? {})) });
export type WineDrinkDates = Infer<typeof wineDrinkDates>;

/** The member's own value for one bottle of a size. */
const ownValue = record({
  Size: text,
  iSize: id,
  Valuation: number,
  DefaultCurrency: text,
  /** Position of the size among the others. */
  SortUsage: withDefault(number, 0),
});
const personalValuation = (value: unknown) => {
  const read = ownValue(value);
  return read && { ...read, Size: read.Size ?? getBottleSizeFromiSize(read.iSize).Size };
};
export type PersonalValuation = Infer<typeof personalValuation>;

const communityAverage = record({ Size: text, AveragePrice: number, TargetCurrency: text });
export type CommunityAverage = Infer<typeof communityAverage>;

const auctionAverage = record({
  Size: text,
  Price: number,
  TargetCurrency: text,
  /** The wine's id at the auction service, which may use letters. */
  WineID: (value: unknown) => text(value || undefined),
});
export type AuctionAverage = Infer<typeof auctionAverage>;

/** Response of GET `/wines/{iWine}/valuation`. The service may omit empty lists. */
export const wineValuations = record({
  valuations: required(rowsOrEmpty(personalValuation)),
  community: withDefault(rows(communityAverage), []),
  wmj: withDefault(rows(auctionAverage), []),
});
export type WineValuations = Infer<typeof wineValuations>;
