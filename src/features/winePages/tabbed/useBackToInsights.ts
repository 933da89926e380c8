import { TALLEST_BOTTOM_SHEET_SNAPPOINT } from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { selectInsightsWineId } from '@/store/assistant/aiSlice';
import { selectPreviousRoute } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';

/** The way back for members who came from the insights of another wine; nothing for all others. */
export function useBackToInsights(wineId: number) {
  const openRoute = useOpenRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const iWine = useAppSelector(selectInsightsWineId);
  const isFromInsights = useAppSelector(selectPreviousRoute) === ROUTES.INSIGHTS;
  if (!iWine || iWine === wineId || !isFromInsights) return undefined;

  return () => {
    navigateToWineDetails({ iWine });
    // The sheet opens over that wine's page.
    setTimeout(() =>
      openRoute(ROUTES.INSIGHTS, {
        iWine: String(iWine),
        snapPoint: TALLEST_BOTTOM_SHEET_SNAPPOINT,
        shouldClearInsights: 'false',
      }),
    );
  };
}
