import type { WineRecord } from '@/api/records/wine';
import { dropNulls } from '@/utils/readValue';

/** A wine with all its vintages, itself as the last of them. */
export type Wine = Omit<WineRecord, 'Vintages'> & { Vintages: { iWine: number; Vintage: number; Id?: number }[] };

export function mapWineResponseToWine(answer?: WineRecord): Wine | undefined {
  if (!answer?.iWine) return undefined;
  const record = dropNulls(answer);
  const { Vintages, Vintage, iWine } = record;
  return {
    ...record,
    Vintages: [...(Vintages ?? []).map((entry) => ({ iWine: entry.Id, ...entry })), { Vintage, iWine }],
  };
}

/** The scores by the key of their publication, without those of 0. */
export const mapWineResponseProScores = (list: WineRecord['ProScoreSummary'] = []): Record<string, string | number> =>
  Object.fromEntries(
    list.flatMap(({ Abbreviation, Score }) => (Score && Number(Score) !== 0 ? [[Abbreviation, Score]] : [])),
  );
