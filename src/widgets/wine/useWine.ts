import { useAppSelector } from '@/store/store';
import { selectWineById } from '@/store/wines/winesSlice';

import { useAsyncFetchWine } from './useAsyncFetchWine';

type WineOptions = { iWine?: number; shouldAlwaysFetch?: boolean };

/** A wine by its id, which must be a number: ids of route parameters are texts. */
export function useWine({ iWine, shouldAlwaysFetch }: WineOptions) {
  const wine = useAppSelector((state) => (iWine ? selectWineById(state, iWine) : undefined));
  const { loading, hasFetched, isGone } = useAsyncFetchWine({ iWine, wine, shouldAlwaysFetch });
  const picture = wine?.LabelImages?.[0];
  return {
    wine,
    imageUri: picture?.ImageUrl || picture?.ThumbnailUrl || undefined,
    loading,
    /** Whether a fetch of the caller's own has ended, well or not. */
    hasFetched,
    isGone,
  };
}
