import type { DrinkDate, WineVintage } from '@/api/records/wine';
import { BottleState, type BottleSizeKey } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import {
  getDisplayKey,
  getPublicationName,
  ProPublications,
  ProScoreKeys,
  type ProPublication,
} from '@/constants/reviewSources';

import type { Viewer } from '../http/api';
import type { StoredReview, Wine } from '../store/records';
import { convert, toCents } from './money';
import { bottlesOfMember, bottlesOfPurchases, countStates, type OwnedBottle } from './ownedBottles';
import { labelImage } from './pictures';
import { communityValue, drinkingWindow, hasOwnWindow, opinionOf, scoresOf, VALUED_SIZES } from './wineFacts';
import { familyOf, wineIdentity } from './wineIdentity';

type HoldingPlace = { Quantity: number; Size: string; Location?: string; Bin?: string };
type SentAmount = { Size: string; Amount: number; Currency: string };

/** Bottle rows and score summaries still name some publications by an older key. */
function scoreKeyOf(publication: string) {
  const current = ProPublications[publication as ProPublication];
  return ProScoreKeys.find((key) => getDisplayKey(key) === current) ?? current;
}

/** The latest score of each publication. */
export function proScores({ reviews }: Wine) {
  const latest = new Map<string, StoredReview>();
  for (const review of reviews) {
    const existing = latest.get(review.ProPublication);
    if (review.Score !== undefined && (existing?.SortDate ?? '') <= (review.SortDate ?? '')) {
      latest.set(review.ProPublication, review);
    }
  }
  return [...latest].map(([name, { Score = '' }]) => ({ Abbreviation: scoreKeyOf(name), Score }));
}

const publications = ({ reviews }: Wine) =>
  [...new Set(reviews.map(({ ProPublication }) => ProPublication))].map((name) => ({
    Reviews: reviews.filter(({ ProPublication }) => ProPublication === name),
  }));

function drinkDates(viewer: Viewer, wine: Wine): DrinkDate[] {
  const own = hasOwnWindow(opinionOf(viewer, wine.iWine)) ? [drinkingWindow(viewer, wine)] : [];
  const community = wine.window && { ...wine.window, WindowSource: 'Community' };
  const published = wine.publicationWindows.map(({ key, ...window }) => ({
    ...window,
    WindowSource: getPublicationName(key),
  }));
  return [...own, community, ...published].filter((window) => window !== undefined);
}

const placeOfBottle = ({ bottle, purchase }: OwnedBottle): HoldingPlace => ({
  Quantity: 1,
  Size: getBottleSizeFromiSize(purchase.iSize).Size,
  Location: bottle.Location,
  Bin: bottle.Bin,
});

function places(owned: OwnedBottle[]) {
  const entries = new Map<string, HoldingPlace>();
  for (const place of owned.map(placeOfBottle)) {
    const key = JSON.stringify(place);
    entries.set(key, { ...place, Quantity: (entries.get(key)?.Quantity ?? 0) + 1 });
  }
  return [...entries.values()];
}

function holdings(owned: OwnedBottle[]) {
  const counts = countStates(owned);
  const inState = (state: BottleState) => owned.filter(({ bottle }) => bottle.BottleState === state);
  return {
    Summary: {
      Purchased: counts.all,
      InCellar: counts.inCellar,
      Pending: counts.pending,
      Consumed: counts.consumed,
    },
    InCellar: places(inState(BottleState.IN_MY_CELLAR)),
    Pending: places(inState(BottleState.PENDING)),
    Consumed: inState(BottleState.CONSUMED).map(placeOfBottle),
  };
}

function meanPrices(viewer: Viewer, owned: OwnedBottle[]): SentAmount[] {
  const Currency = viewer.member.CurrencyCode;
  const bySize = new Map<BottleSizeKey, number[]>();
  for (const { purchase } of owned) {
    const price = convert(purchase.BottleCost, purchase.BottleCostCurrency, Currency);
    if (price !== undefined) bySize.set(purchase.iSize, [...(bySize.get(purchase.iSize) ?? []), price]);
  }
  return [...bySize].map(([iSize, prices]) => ({
    Size: getBottleSizeFromiSize(iSize).Size,
    Amount: toCents(prices.reduce((sum, price) => sum + price, 0) / prices.length),
    Currency,
  }));
}

export const communityValues = (viewer: Viewer, wine: Wine): SentAmount[] =>
  VALUED_SIZES.flatMap((iSize) => {
    const Amount = communityValue(viewer, wine, iSize);
    const { Size } = getBottleSizeFromiSize(iSize);
    return Amount === undefined ? [] : [{ Size, Amount, Currency: viewer.member.CurrencyCode }];
  });

export function auctionValues({ member }: Viewer, { auctionValue }: Wine): SentAmount[] {
  const Amount = convert(auctionValue, 'USD', member.CurrencyCode);
  return Amount === undefined ? [] : [{ Size: '750ml', Amount, Currency: member.CurrencyCode }];
}

export function wineRecord(viewer: Viewer, wine: Wine) {
  const { store, iUser } = viewer;
  const { iWine } = wine;
  const { CScore, CNotes, PNotes, ownRatings } = scoresOf(viewer, iWine);
  const { likeIt, privateNote } = opinionOf(viewer, iWine);
  const owned = bottlesOfMember(store, iUser, iWine);
  const communityCounts = countStates(bottlesOfPurchases(store, store.purchases.where('iWine', iWine)));
  return {
    ...wineIdentity(store, wine),
    LabelImages: wine.labels.map((label) => labelImage(viewer, label)),
    ScoreSummary: { CScore, CNotes, PNotes, PScore: ownRatings.at(-1) },
    ProReviews: { Publications: publications(wine) },
    ProScoreSummary: proScores(wine),
    LikeIt: { LikeIt: likeIt },
    MyPrivateNote: privateNote,
    MyHoldings: holdings(owned),
    CommunityHoldings: {
      InCellars: communityCounts.inCellar,
      Pending: communityCounts.pending,
      Consumed: communityCounts.consumed,
    },
    DrinkDates: drinkDates(viewer, wine),
    Value: {
      MyPrice: meanPrices(viewer, owned),
      Community: communityValues(viewer, wine),
      Auction: auctionValues(viewer, wine),
    },
    UPCCodes: wine.upcCodes,
    Vintages: store.wines
      .where('iMasterFamily', wine.iMasterFamily)
      .filter((other) => other !== wine)
      .map(({ iWine: Id, Vintage }) => ({ Id, Vintage })),
  };
}

export function wineVintage(viewer: Viewer, wine: Wine): WineVintage {
  const { CScore, CNotes } = scoresOf(viewer, wine.iWine);
  const { Wine: name, MasterVarietal } = familyOf(viewer.store, wine);
  const ImageFileName = wine.labels[0]?.FileName;
  return { iWine: wine.iWine, Vintage: wine.Vintage, Wine: name, MasterVarietal, CScore, CNotes, ImageFileName };
}
