import { ROUTES } from '@/constants/routes';

import { useOpenRoute } from './openRoute';

type WineToOpen = {
  iWine?: number;
  /** Pushes a new screen, even if the details of another wine are already open. */
  shouldPush?: boolean;
};

export function useNavigateToWineDetails() {
  const openRoute = useOpenRoute();

  const navigateToWineDetails = ({ iWine, shouldPush }: WineToOpen) => {
    if (!iWine) return;
    const params = { wineId: String(iWine) };
    if (shouldPush) openRoute(ROUTES.WINE_DETAILS_REDESIGN, params, 'push');
    else openRoute(ROUTES.WINE_DETAILS_REDESIGN, params);
  };
  return { navigateToWineDetails };
}
