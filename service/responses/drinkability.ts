import type { DrinkabilityReportRow } from '@/api/records/bottle';

import type { Viewer } from '../http/api';
import type { Wine } from '../store/records';
import { drinkingWindow, OPEN_END } from './wineFacts';
import { familyOf } from './wineIdentity';

const YEARS_OF_AN_OPEN_END = 20;

const round = (score: number) => Math.round(score * 10) / 10;

/** Position of the current year in the drinking window, in percent. */
function progress(viewer: Viewer, wine: Wine) {
  if (typeof wine.drinkability === 'number') return wine.drinkability;
  const { BeginConsume: begin, EndConsume = OPEN_END } = drinkingWindow(viewer, wine) ?? {};
  if (begin === undefined) return undefined;
  const end = EndConsume === OPEN_END ? begin + YEARS_OF_AN_OPEN_END : EndConsume;
  return ((viewer.store.clock.year() - begin + 1) / (end - begin + 1)) * 100;
}

export function drinkability(viewer: Viewer, wine: Wine): DrinkabilityReportRow | undefined {
  if (wine.drinkability === 'none') return undefined;
  const row = { iWine: wine.iWine, Wine: familyOf(viewer.store, wine).Wine };
  const p = progress(viewer, wine);
  if (p === undefined) return row;
  const figures = {
    Available: p,
    Linear: 0.9 * p,
    Bell: 1.2 * p - 20,
    Early: p + 15,
    Late: p - 15,
    Fast: 1.4 * p,
    TwinPeak: 0.8 * p + 5,
    Simple: 0.5 * p,
  };
  // A fixed figure applies to every formula.
  const isSet = wine.drinkability !== undefined;
  return {
    ...row,
    ...Object.fromEntries(Object.entries(figures).map(([name, score]) => [name, isSet ? p : round(score)])),
  };
}
