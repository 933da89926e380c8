import type { Wine } from '@/api/records/wine';

/** The scores by the key of their publication, without those of 0. */
export const mapWineResponseProScores = (list: Wine['ProScoreSummary'] = []): Record<string, string> =>
  Object.fromEntries(
    list.flatMap(({ Abbreviation, Score }) => (Score && Number(Score) !== 0 ? [[Abbreviation, Score]] : [])),
  );
