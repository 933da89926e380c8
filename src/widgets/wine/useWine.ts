import { useAppSelector } from '@/store/store';
import { selectWineById } from '@/store/wines/winesSlice';

import { getWineCardFields, type WineCardFields } from './cards/getWineCardFields';
import { useAsyncFetchWine } from './useAsyncFetchWine';
import { useCachedCard } from './useCachedCard';

type WineOptions = { iWine?: number; shouldAlwaysFetch?: boolean };

/** A wine by its id, which must be a number: ids in route params are strings. */
export function useWine({ iWine, shouldAlwaysFetch }: WineOptions) {
  const wine = useAppSelector((state) => (iWine ? selectWineById(state, iWine) : undefined));
  const fetching = useAsyncFetchWine({ iWine, wine, shouldAlwaysFetch });
  const { loading, hasFetched, hasLoaded, isNotFound, retry } = fetching;
  const picture = wine?.LabelImages?.[0];
  const imageUri = picture?.ImageUrl || picture?.ThumbnailUrl || undefined;
  const cachedCard = useCachedCard(wine ? undefined : iWine);
  const card: WineCardFields = wine
    ? { ...getWineCardFields(wine), imageUri }
    : (cachedCard ?? { loadState: fetching });
  return {
    wine,
    imageUri,
    /** Describes the wine from its record or other cached data, or else contains its load state. */
    card,
    loading,
    /** Whether a request of this hook has ended, successfully or not. */
    hasFetched,
    /** Whether a request of this hook has returned the wine. */
    hasLoaded,
    isNotFound,
    retry,
  };
}
