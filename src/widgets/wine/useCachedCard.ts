import type { WineSearchResult } from '@/api/records/search';
import { getWineImages } from '@/platform/imageUrls';
import { selectCellarBottlesByWineId } from '@/store/collection/cellarSelectors';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { selectFoundWine } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';

import { getWineCardFields, type WineCardFields } from './cards/getWineCardFields';

const describeBottle = ({ wine, vintage, imageFileName, ...bottle }: CellarBottle): WineCardFields => ({
  wineName: wine,
  vintage,
  imageUri: getWineImages(imageFileName).ImageUrl || undefined,
  varietal: bottle.varietal,
  color: bottle.color,
  country: bottle.country,
  region: bottle.region,
  subRegion: bottle.subRegion,
  appellation: bottle.appellation,
});

const describeFamily = (family: WineSearchResult, iWine: number): WineCardFields => ({
  ...getWineCardFields(family),
  vintage: family.Vintages.find((vintage) => vintage.iWine === iWine)?.Vintage,
  imageUri: family.ImageUrl || undefined,
});

/** The card of a wine that has no record of its own in the store, from the member's bottles or the last search. */
export function useCachedCard(iWine?: number): WineCardFields | undefined {
  const bottle = useAppSelector((state) => (iWine ? selectCellarBottlesByWineId(state, iWine)[0] : undefined));
  const family = useAppSelector((state) => (iWine && !bottle ? selectFoundWine(state, iWine) : undefined));
  if (bottle?.wine) return describeBottle(bottle);
  return family?.Wine ? describeFamily(family, iWine!) : undefined;
}
