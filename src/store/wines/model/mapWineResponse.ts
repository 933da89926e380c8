import type { WineRecord } from '@/api/records/wine';

/** A wine with all its vintages, itself as the last of them. */
export type Wine = Omit<WineRecord, 'Vintages'> & { Vintages: { iWine: number; Vintage: number; Id?: number }[] };

export function mapWineResponseToWine(answer?: WineRecord): Wine | undefined {
  if (!answer?.iWine) return undefined;
  const { Vintages, Vintage, iWine } = answer;
  return {
    ...answer,
    Vintages: [...(Vintages ?? []).map((entry) => ({ iWine: entry.Id, ...entry })), { Vintage, iWine }],
  };
}

/** The scores by the key of their publication, without those of 0. */
export const mapWineResponseProScores = (list: WineRecord['ProScoreSummary'] = []): Record<string, string | number> =>
  Object.fromEntries(
    list.flatMap(({ Abbreviation, Score }) => (Score && Number(Score) !== 0 ? [[Abbreviation, Score]] : [])),
  );
