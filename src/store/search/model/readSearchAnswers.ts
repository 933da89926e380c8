import type { LabelCapture, LabelSearchResponse } from '@/api/records/labelCapture';
import type { GroupedWineSearchResponse, WineSearchResult, WineSearchSummary } from '@/api/records/search';
import { identityFields } from '@/store/wines/model/identityFields';
import { readFields, readId, readNumber, readText } from '@/utils/readValue';

type Row<Record> = Partial<Record> | null | undefined;

const readVintages = (vintages: unknown) =>
  (Array.isArray(vintages) ? vintages : []).flatMap((row: Row<WineSearchResult['Vintages'][number]>) => {
    const iWine = readId(row?.iWine);
    const Vintage = readId(row?.Vintage);
    return iWine && Vintage ? [{ iWine, Vintage }] : [];
  });

function readFamily(row: Row<WineSearchResult & { iWine: number }>): WineSearchResult[] {
  // The record of a single wine stands for a family of its own.
  const iMasterFamily = readId(row?.iMasterFamily) ?? readId(row?.iWine);
  if (!row || iMasterFamily === undefined) return [];
  return [
    {
      ...readFields(row, identityFields),
      iMasterFamily,
      Wine: readText(row.Wine) ?? '',
      Vintages: readVintages(row.Vintages),
    },
  ];
}

/** An odd row costs itself only. An answer without a readable one, or with something else in their place, is none. */
function readRows<Read>(rows: unknown, readRow: (row: never) => Read[]): Read[] | undefined {
  if (!Array.isArray(rows)) return undefined;
  const read = rows.flatMap((row) => readRow(row as never));
  return rows.length && !read.length ? undefined : read;
}

const readSummary = <Summary extends Partial<WineSearchSummary>>(summary: Summary, found: unknown[]) => ({
  ...summary,
  Count: readNumber(summary.Count) ?? found.length,
  vintage: readId(summary.vintage),
});

/** Gives nothing for an answer that tells nothing about wines. */
export function readWineSearch(answer: Row<GroupedWineSearchResponse>): GroupedWineSearchResponse | undefined {
  const Results = readRows(answer?.Results ?? [], readFamily);
  if (!answer?.Summary || !Results) return undefined;
  return { ...answer, Results, Summary: readSummary(answer.Summary, Results) };
}

export function readLabelSearch(answer: Row<LabelSearchResponse>): LabelSearchResponse | undefined {
  const iCapture = readId(answer?.iCapture);
  const data = readRows(answer?.data ?? [], readFamily);
  if (!answer || !iCapture || !data) return undefined;
  return { captureUrl: '', ...answer, iCapture, data, summary: readSummary(answer.summary ?? {}, data) };
}

export const readCaptures = (rows: unknown) =>
  readRows(rows, (row: Row<LabelCapture>): LabelCapture[] => {
    const iCapture = readId(row?.iCapture);
    if (!row || !iCapture) return [];
    const read = readFields(row, { ...identityFields, SelectedResult: readText, UploadDate: readText });
    return [{ ...read, iCapture, ImageUrl: read.ImageUrl ?? '', UploadDate: read.UploadDate ?? '' }];
  });
