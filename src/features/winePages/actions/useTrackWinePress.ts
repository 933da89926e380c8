import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY } from '@/constants/analytics';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';

export function useTrackWinePress() {
  const { track } = useMixpanel();
  const readRoute = useReadRoute();
  return (event: string, label: string, entity: string = ENTITY.BUTTON) =>
    track(event, {
      category: CATEGORIES.WINE_DETAILS,
      action: ACTIONS.PRESS,
      entity,
      label,
      screen_name: readRoute().pathName,
    });
}
