import { wineBottleFields, type WineBottleField, type WineBottleResponse } from '@/api/records/bottle';
import { type ProPublicationKey, ProPublicationKeys, type ProScoreKey, ProScoreKeys } from '@/constants/reviewSources';

type Fields = typeof wineBottleFields;
type NamedFields = Pick<WineBottleResponse, keyof Fields>;
type ReviewFields = Pick<WineBottleResponse, ProScoreKey | `${ProPublicationKey}${'Begin' | 'End'}`>;

/** A bottle that the member owns, has owned or has on order, with the data of its wine. */
export type CellarBottle = { [Field in keyof NamedFields as Fields[Field]['name']]: NamedFields[Field] } & ReviewFields;

const ofReviews = (names: readonly string[], type: WineBottleField['type']) =>
  names.map((name): [string, WineBottleField] => [name, { name, type }]);

const windowFields = ['Begin', 'End'].flatMap((end) => ProPublicationKeys.map((key) => key + end));

/** All fields of a bottle: `from` is the name in the service's rows, `to` the name in `CellarBottle`. */
export const rowFields = [
  ...Object.entries<WineBottleField>(wineBottleFields),
  ...ofReviews(ProScoreKeys, 'unknown'),
  ...ofReviews(windowFields, 'number'),
].map(([from, { name, type, isOwn = false }]) => ({
  from: from as keyof WineBottleResponse,
  to: name as keyof CellarBottle,
  type,
  isOwn,
}));

export const CELLAR_BOTTLE_FIELDS = rowFields.map(({ to }) => to);

/** Only renames fields. Skips objects and `null`, which means that a value is missing. */
export function mapWineBottleReponseToCellarBottle(row: WineBottleResponse): CellarBottle {
  const bottle: Record<string, unknown> = {};
  for (const { from, to } of rowFields) {
    const value: unknown = row[from];
    if (value !== undefined && typeof value !== 'object') bottle[to] = value;
  }
  return bottle as CellarBottle;
}
