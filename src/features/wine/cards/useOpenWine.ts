import { useGetCurrentTab } from '@/navigation/useGetCurrentTab';
import { useNavigateToWineDetails } from '@/navigation/useNavigateToWineDetails';

/** Opens the details of the wine; outside the tabs as a new screen, above whatever lies there. */
export function useOpenWine(iWine?: number) {
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const currentTab = useGetCurrentTab();
  return () => navigateToWineDetails({ iWine, shouldPush: !currentTab });
}
