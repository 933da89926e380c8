import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';

/** Opens the details of the wine; outside the tabs as a new screen on top. */
export function useOpenWine(iWine?: number) {
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const readRoute = useReadRoute();
  return () => navigateToWineDetails({ iWine, shouldPush: !readRoute().tab });
}
