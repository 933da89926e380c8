import type { Wine } from '@/api/records/wine';

export const mapWineResponseProScores = (list: Wine['ProScoreSummary'] = []): Record<string, string> =>
  Object.fromEntries(
    list.flatMap(({ Abbreviation, Score }) => (Score && Number(Score) !== 0 ? [[Abbreviation, Score]] : [])),
  );
