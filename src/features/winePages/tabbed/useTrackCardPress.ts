import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES } from '@/constants/analytics';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';

export function useTrackCardPress() {
  const { track } = useMixpanel();
  const readRoute = useReadRoute();
  return (event: string, label: string, iWine?: number) =>
    track(event, {
      category: CATEGORIES.WINE_DETAILS,
      action: ACTIONS.PRESS,
      screen_name: readRoute().pathName,
      label,
      ...(iWine && { iWine: String(iWine) }),
    });
}
