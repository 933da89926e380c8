import { groupBy } from 'es-toolkit/array/groupBy';

import type { MemberBottle } from '@/api/records/member';
import { getWineThumbnailUrl } from '@/platform/imageUrls';
import { getWineCardFields, type WineCardFields } from '@/widgets/wine/cards/getWineCardFields';

export type UserWine = WineCardFields & { iWine: number; score?: number };

/** One row per wine, with the data of its first bottle, sorted by `iWine`. */
export function getWineDataFromBottles(bottles: readonly MemberBottle[]): UserWine[] {
  const byWine = groupBy(bottles, ({ iWine }) => iWine);
  return Object.entries(byWine)
    .map(([iWine, [bottle]]) => ({
      ...getWineCardFields(bottle),
      iWine: Number(iWine),
      imageUri: getWineThumbnailUrl(bottle?.ImageFileName),
      score: bottle?.PScore,
      reviewCount: bottle?.CNotes,
    }))
    .sort((one, other) => one.iWine - other.iWine);
}
