import { ProPublicationKeys, ProScoreKeys } from '@/constants/reviewSources';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { ProDrinkDates, ProScores } from './collectionWine';

/** The critics' scores, without the empty ones. */
export function getProScores(bottle: CellarBottle): ProScores {
  const scores: ProScores = {};
  for (const key of ProScoreKeys) if (bottle[key]) scores[key] = bottle[key];
  return scores;
}

/** The critics' drinking windows, without the empty ones. */
export function getProDrinkDates(bottle: CellarBottle): ProDrinkDates {
  const windows: ProDrinkDates = {};
  for (const key of ProPublicationKeys) {
    const BeginConsume = bottle[`${key}Begin`];
    const EndConsume = bottle[`${key}End`];
    if (BeginConsume || EndConsume) windows[key] = { BeginConsume, EndConsume };
  }
  return windows;
}
