import type { ShortWineIdentity } from '@/api/records/identity';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

export type WinePlace = Partial<Pick<ShortWineIdentity, 'Country' | 'Region' | 'SubRegion' | 'Appellation'>>;

const UNKNOWN = 'Unknown';

/** The parts of a wine's origin from the country down. A depth of 2 keeps the ends, 3 the country and the last two. */
export function getWineLocationValues({ Country, Region, SubRegion, Appellation }: WinePlace, depth = 2): string[] {
  const parts = [Country, Region, SubRegion, Appellation];
  const known = parts
    .filter((part): part is string => !!part?.trim() && part !== UNKNOWN)
    .map((part) => decodeHtmlEntities(part));
  const isShortened = known.length > depth && (depth === 2 || depth === 3);
  return isShortened ? [known[0]!, ...known.slice(1 - depth)] : known;
}
