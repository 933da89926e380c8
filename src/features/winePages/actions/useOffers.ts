import { whereToBuy } from '@/api/wines';
import { ENTITY, EVENTS } from '@/constants/analytics';
import { useGetIsFocused } from '@/navigation/currentRoute/useGetIsFocused';
import { useLinking } from '@/navigation/webPages/useLinking';

import { useTrackWinePress } from './useTrackWinePress';

/** Opens the page with a wine's offers, if it has any and the screen is still focused. Rejects if the request fails. */
export function useOffers() {
  const trackPress = useTrackWinePress();
  const { openUrl } = useLinking();
  const getIsFocused = useGetIsFocused();
  return async (wineId: number) => {
    trackPress(EVENTS.PRESS_SHOP, 'Shop', ENTITY.SHOP);
    const link = (await whereToBuy(wineId)).winesearcher?.link;
    if (link && getIsFocused()) await openUrl(link);
  };
}
