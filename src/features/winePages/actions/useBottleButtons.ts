import { EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';

import { useOnConsumePress } from './useOnConsumePress';
import { useTrackWinePress } from './useTrackWinePress';

export function useBottleButtons(wineId: number) {
  const trackPress = useTrackWinePress();
  const openRoute = useOpenRoute();
  const { onConsumePress, loading: consumeLoading } = useOnConsumePress(wineId);
  return {
    consumeLoading,
    onConsumePress: () => {
      trackPress(EVENTS.PRESS_CONSUME, 'Consume');
      void onConsumePress();
    },
    onAddPress: () => {
      trackPress(EVENTS.PRESS_ADD_BOTTLES, 'Add Bottles');
      openRoute(ROUTES.ADD_BOTTLES, { wineId: String(wineId) });
    },
  };
}
