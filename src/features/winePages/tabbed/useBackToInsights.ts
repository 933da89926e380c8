import { TALLEST_BOTTOM_SHEET_SNAPPOINT } from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { selectInsightsWineId } from '@/store/assistant/aiSlice';
import { selectPreviousRoute } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';

/** Returns a function that goes back to another wine's insights if the member came from there, else `undefined`. */
export function useBackToInsights(wineId: number) {
  const openRoute = useOpenRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const iWine = useAppSelector(selectInsightsWineId);
  const isFromInsights = useAppSelector(selectPreviousRoute) === ROUTES.INSIGHTS;
  if (!iWine || iWine === wineId || !isFromInsights) return undefined;

  return () => {
    navigateToWineDetails({ iWine });
    openRoute(ROUTES.INSIGHTS, {
      iWine: String(iWine),
      snapPoint: TALLEST_BOTTOM_SHEET_SNAPPOINT,
      shouldClearInsights: 'false',
    });
  };
}
