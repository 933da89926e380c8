import { BottleSizeKey, BottleState } from '@/constants/bottles';

import type { Viewer } from '../http/api';
import type { MemberWine, Wine } from '../store/records';
import { memberWineKey } from '../store/store';
import { convert, toCents } from './money';
import { bottlesOfMember } from './ownedBottles';
import { findWine } from './wineIdentity';

/** End year of a drinking window without an end. */
export const OPEN_END = 9999;

export const opinionOf = ({ store, iUser }: Viewer, iWine: number): MemberWine =>
  store.memberWines.get(memberWineKey(iUser, iWine)) ?? { iUser, iWine, values: [] };

export function changeOpinion(viewer: Viewer, iWine: number, changes: Partial<MemberWine>) {
  viewer.store.memberWines.put({ ...opinionOf(viewer, iWine), ...changes });
}

const mean = (numbers: number[]) => numbers.reduce((sum, one) => sum + one, 0) / numbers.length;

export function scoresOf({ store, iUser }: Viewer, iWine: number) {
  const notes = store.notes.where('iWine', iWine);
  const ratings = notes.flatMap(({ Rating }) => Rating ?? []);
  const own = notes
    .filter((note) => note.iUser === iUser)
    .sort((one, other) => ((one.TastingDate ?? '') < (other.TastingDate ?? '') ? -1 : 1));
  return {
    CScore: ratings.length > 0 ? mean(ratings) : undefined,
    CNotes: notes.length - own.length,
    PNotes: own.length,
    /** Oldest first. */
    ownRatings: own.flatMap(({ Rating }) => Rating ?? []),
  };
}

export const hasOwnWindow = ({ BeginConsume, EndConsume }: MemberWine) =>
  BeginConsume !== undefined || EndConsume !== undefined;

export function drinkingWindow(viewer: Viewer, wine: Wine) {
  const opinion = opinionOf(viewer, wine.iWine);
  if (hasOwnWindow(opinion)) {
    const { BeginConsume, EndConsume } = opinion;
    return { BeginConsume, EndConsume, WindowSource: 'Personal' };
  }
  return wine.window && { ...wine.window, WindowSource: 'Community' };
}

/** Wines in the member's cellar that are ready to drink, sorted by the end of their drinking window. */
export function readyWines(viewer: Viewer) {
  const { store, iUser } = viewer;
  const year = store.clock.year();
  const ready = bottlesOfMember(store, iUser)
    .filter(({ bottle }) => bottle.BottleState === BottleState.IN_MY_CELLAR)
    .flatMap(({ purchase: { iWine } }) => {
      const window = drinkingWindow(viewer, findWine(store, iWine));
      const { BeginConsume = 0, EndConsume = OPEN_END } = window ?? { BeginConsume: OPEN_END };
      return BeginConsume <= year && year <= EndConsume ? { iWine, EndConsume } : [];
    })
    .sort((one, other) => one.EndConsume - other.EndConsume);
  return [...new Set(ready.map(({ iWine }) => iWine))];
}

/** Value of a bottle, relative to one of 750ml. */
const SIZE_FACTORS = new Map<BottleSizeKey, number>([
  [BottleSizeKey['750ml'], 1],
  [BottleSizeKey['375ml'], 0.5],
  [BottleSizeKey['1.5L'], 2.1],
]);
export const VALUED_SIZES = [...SIZE_FACTORS.keys()];

export function communityValue({ member }: Viewer, wine: Wine, iSize: BottleSizeKey) {
  const factor = SIZE_FACTORS.get(iSize);
  if (factor === undefined || wine.communityValue === undefined) return undefined;
  return convert(toCents(wine.communityValue * factor), 'USD', member.CurrencyCode);
}

export function ownValue(viewer: Viewer, iWine: number, iSize: BottleSizeKey) {
  const value = opinionOf(viewer, iWine).values.find((one) => one.iSize === iSize);
  return value && convert(value.amount, value.currency, viewer.member.CurrencyCode);
}

export const bottleValue = (viewer: Viewer, wine: Wine, iSize: BottleSizeKey) =>
  ownValue(viewer, wine.iWine, iSize) ?? communityValue(viewer, wine, iSize);
