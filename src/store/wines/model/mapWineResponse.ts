import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';

import type { WineRecord } from '@/api/records/wine';
import { dropNulls, readEntries, readFields, readId, readNumber, readText } from '@/utils/answers/readValue';

import { identityFields } from './identityFields';

/** A wine with all its vintages, itself as the last of them. */
export type Wine = Omit<WineRecord, 'Vintages'> & { Vintages: { iWine: number; Vintage: number; Id?: number }[] };

type Fields = Parameters<typeof readFields>[1];

const list =
  (fields: Fields = {}, ...needed: string[]) =>
  (value: unknown) =>
    readEntries<Record<string, unknown>>(value, fields, needed);

const record =
  (fields: Fields = {}) =>
  (value: unknown) =>
    isPlainObject(value) ? readFields(value, fields) : undefined;

const places = list({ Quantity: readNumber, Size: readText, Location: readText, Bin: readText });

const amounts = list({ Size: readText, Amount: readNumber, Currency: readText }, 'Size', 'Amount');

const reviews = list({
  iProReview: readId,
  ProPublication: readText,
  Reviewer: readText,
  DisplayScore: readText,
  SortDate: readText,
  ReviewText: readText,
  ReviewURL: readText,
});

/** Each part of the record has a card of its own: an odd one costs that card only. */
const wineFields = {
  ...identityFields,
  LabelImages: list({
    LabelId: readId,
    ImageUrl: readText,
    ThumbnailUrl: readText,
    FileName: readText,
    iUploadUser: readId,
    Vintage: readId,
  }),
  ScoreSummary: record({ CScore: readNumber, CNotes: readNumber, PNotes: readNumber }),
  ProReviews: record({ Publications: list({ Reviews: reviews }) }),
  ProScoreSummary: list({ Abbreviation: readText, Score: readText }, 'Abbreviation', 'Score'),
  LikeIt: record(),
  MyPrivateNote: readText,
  MyHoldings: record({
    Summary: record({ Purchased: readNumber, Consumed: readNumber }),
    InCellar: places,
    Pending: places,
    Consumed: places,
  }),
  CommunityHoldings: record({ InCellars: readNumber, Pending: readNumber, Consumed: readNumber }),
  DrinkDates: list({ WindowSource: readText, BeginConsume: readNumber, EndConsume: readNumber }),
  Value: record({ MyPrice: amounts, Community: amounts, Auction: amounts }),
  UPCCodes: list({ UPCCode: readText }, 'UPCCode'),
  Vintages: list({ Id: readId, Vintage: readId }, 'Id', 'Vintage'),
};

export function mapWineResponseToWine(answer?: WineRecord): Wine | undefined {
  if (!readId(answer?.iWine)) return undefined;
  const wine = readFields(dropNulls(answer!), wineFields);
  const { Vintages, Vintage, iWine } = wine;
  return {
    ...wine,
    Vintages: [...(Vintages ?? []).map((entry) => ({ iWine: entry.Id, ...entry })), { Vintage, iWine }],
  };
}

/** The scores by the key of their publication, without those of 0. */
export const mapWineResponseProScores = (list: WineRecord['ProScoreSummary'] = []): Record<string, string | number> =>
  Object.fromEntries(
    list.flatMap(({ Abbreviation, Score }) => (Score && Number(Score) !== 0 ? [[Abbreviation, Score]] : [])),
  );
