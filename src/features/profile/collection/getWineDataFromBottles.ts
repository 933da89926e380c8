import { groupBy } from 'es-toolkit/array/groupBy';

import type { MemberBottle } from '@/api/records/member';
import { getWineThumbnailUrl } from '@/platform/imageAddresses';
import { identityFields } from '@/store/wines/model/identityFields';
import { readFields, readId, readNumber } from '@/utils/readValue';
import { getWineCardFields, type WineCardFields } from '@/widgets/wine/cards/getWineCardFields';

export type UserWine = WineCardFields & { iWine: number; score?: number };

/** One row for each wine, as its first bottle tells of it, by the number of the wine. */
export function getWineDataFromBottles(rows: readonly (MemberBottle | null)[] = []): UserWine[] {
  const bottles = rows.filter((row): row is MemberBottle => !!readId(row?.iWine));
  const byWine = groupBy(bottles, ({ iWine }) => Number(iWine));
  return Object.entries(byWine)
    .map(([iWine, [bottle]]) => ({
      ...getWineCardFields(bottle && readFields(bottle, identityFields)),
      iWine: Number(iWine),
      imageUri: getWineThumbnailUrl(bottle?.ImageFileName),
      score: readNumber(bottle?.PScore),
      reviewCount: readNumber(bottle?.CNotes),
    }))
    .sort((one, other) => one.iWine - other.iWine);
}
