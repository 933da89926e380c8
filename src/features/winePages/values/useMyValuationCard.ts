import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { Wine, WineValuations } from '@/api/records/wine';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';
import { useOpenRoute } from '@/navigation/opening/openRoute';

import { getAuctionValuation, getCommunityValuation, getUserValuation } from './chooseValuations';

type WineAndValuations = { wine: Wine; valuations: WineValuations | null };

export function useMyValuationCard({ wine, valuations }: WineAndValuations) {
  const { track } = useMixpanel();
  const readRoute = useReadRoute();
  const openRoute = useOpenRoute();
  const iWine = String(wine.iWine);

  return {
    myValuation: getUserValuation(valuations),
    communityValuation: getCommunityValuation(wine),
    auctionValuation: getAuctionValuation(wine),
    onPressNavigateToMyValuation: (analyticsLabel: string) => {
      track(EVENTS.PRESS_MY_VALUATION_CARD, {
        category: CATEGORIES.WINE_DETAILS,
        action: ACTIONS.PRESS,
        screen_name: readRoute().pathName,
        label: `MyValuationCard - ${analyticsLabel}`,
        iWine,
      });
      openRoute(ROUTES.EDIT_YOUR_VALUE_SHEET, { iWine });
    },
  };
}
