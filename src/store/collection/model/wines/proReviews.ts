import { ProPublicationKeys, ProScoreKeys } from '@/constants/reviewSources';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { ProDrinkDates, ProScores } from './collectionWine';

/** The scores and drinking windows of critics, without the empty ones. */
export function getProReviews(bottle: CellarBottle) {
  const proScores: ProScores = {};
  for (const key of ProScoreKeys) if (bottle[key]) proScores[key] = bottle[key];
  const proDrinkDates: ProDrinkDates = {};
  for (const key of ProPublicationKeys) {
    const BeginConsume = bottle[`${key}Begin`];
    const EndConsume = bottle[`${key}End`];
    if (BeginConsume || EndConsume) proDrinkDates[key] = { BeginConsume, EndConsume };
  }
  return { proScores, proDrinkDates };
}
