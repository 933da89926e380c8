import { isScored } from '@/widgets/wine/score/getScoreText';
import { useFormattedDrinkDates, useFormattedProDates } from '@/widgets/wine/texts/drinkingWindows';
import { useDrinkabilityString, useReviewCountString } from '@/widgets/wine/texts/wineStrings';

import type { CleanedWine } from './cleanWine';

type Score = { score: string | number; variant: 'my' | 'community' };

export function useWineData({ wine }: { wine: CleanedWine }) {
  const { myScore, communityScore, beginConsume, endConsume } = wine;
  const scores: Score[] = [];
  if (isScored(myScore)) scores.push({ score: myScore, variant: 'my' });
  if (communityScore) scores.push({ score: communityScore, variant: 'community' });

  const ownWindow = useFormattedDrinkDates({
    BeginConsume: beginConsume,
    EndConsume: endConsume,
    drinkPrefix: 'none',
    nullIfEmpty: true,
  });
  const proWindows = useFormattedProDates(wine.proDrinkDates);

  return {
    scores,
    reviewsCount: useReviewCountString(wine.cNotes, true),
    drinkingWindow: [ownWindow, ...proWindows].filter(Boolean).join(' • '),
    proScores: wine.proScores,
    drinkability: useDrinkabilityString(wine.drinkability),
  };
}
