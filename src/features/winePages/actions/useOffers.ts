import { whereToBuy } from '@/api/wines';
import { ENTITY, EVENTS } from '@/constants/analytics';
import { useLinking } from '@/navigation/webPages/useLinking';

import { useTrackWinePress } from './useTrackWinePress';

/** Opens the page with the offers for a wine, when there is one. Fails when nobody could be asked. */
export function useOffers() {
  const trackPress = useTrackWinePress();
  const { openUrl } = useLinking();
  return async (wineId: number) => {
    trackPress(EVENTS.PRESS_SHOP, 'Shop', ENTITY.SHOP);
    const link = (await whereToBuy(wineId)).winesearcher?.link;
    if (link) await openUrl(link);
  };
}
