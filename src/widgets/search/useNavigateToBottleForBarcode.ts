import { fetchBottle } from '@/api/bottles';
import { ROUTES } from '@/constants/routes';
import { selectBottles } from '@/store/collection/cellarSelectors';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { store } from '@/store/store';
import { clearResults } from '@/store/search/searchSlice';

/** Opens a bottle by the number on its label: the member's own with its details, another one by its wine. */
export function useNavigateToBottleForBarcode() {
  const openRoute = useOpenRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();

  /** Tells whether there is such a bottle. */
  const navigateToBottleForBarcode = async ({ bottleId }: { bottleId: number }): Promise<boolean> => {
    store.dispatch(clearResults());
    const own = selectBottles(store.getState()).find(({ iBottle }) => iBottle === bottleId);
    if (own) {
      await store.dispatch(fetchWineByIdThunk(own.iWine));
      openRoute(ROUTES.BOTTLE_DETAILS, { bottleIds: String(bottleId), wineId: String(own.iWine) });
      return true;
    }
    const bottle = await fetchBottle(bottleId).catch(() => undefined);
    navigateToWineDetails({ iWine: bottle?.iWine });
    return Boolean(bottle);
  };
  return { navigateToBottleForBarcode };
}
