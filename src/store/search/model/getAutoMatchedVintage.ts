import type { WineSearchResult } from '@/api/records/search';

type Found = { results: readonly WineSearchResult[]; vintage?: number };

/** The only possible match of a search, which opens automatically. */
export function getAutoMatchedVintage({ results, vintage }: Found) {
  const [family, ...others] = results;
  if (!family || others.length) return undefined;
  const { Vintages } = family;
  if (vintage) return Vintages.find(({ Vintage }) => Vintage === vintage);
  return Vintages.length === 1 ? Vintages[0] : undefined;
}
