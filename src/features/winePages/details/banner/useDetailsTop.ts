import type { DrinkDate, DrinkDateEntry, Wine, WineValuations } from '@/api/records/wine';
import { PriceDisplayOptions } from '@/constants/preferences';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { selectPriceDisplay } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { selectWineScore } from '@/store/wines/winesSlice';

import { useOpenGallery } from '../../actions/useOpenGallery';
import { useCalculatePrices } from './useCalculatePrices';
import { useWineDrinkDateDisplay } from './useWineDrinkDateDisplay';

export type WineWindows = {
  /** The member's own. */
  myDrinkDates?: DrinkDate;
  communityDrinkDates?: DrinkDateEntry;
  /** By the key of the publication. */
  proDrinkDates?: Record<string, DrinkDateEntry>;
};

type ShownWine = WineWindows & { wine: Wine; valuations: WineValuations | null };

export function useDetailsTop({ wine, valuations, myDrinkDates, communityDrinkDates, proDrinkDates }: ShownWine) {
  const openRoute = useOpenRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const score = useAppSelector((state) => selectWineScore(state, wine.iWine));
  const showPriceOnly = useAppSelector(selectPriceDisplay) === PriceDisplayOptions.PRICE_ONLY;
  const openGallery = useOpenGallery(wine);
  const iWine = String(wine.iWine);

  return {
    ...useCalculatePrices(wine, valuations, showPriceOnly),
    ...useWineDrinkDateDisplay(communityDrinkDates ?? {}, myDrinkDates ?? {}),
    showPriceOnly,
    score,
    LabelImages: wine.LabelImages ?? [],
    userHasConsumed: !!wine.MyHoldings?.Summary?.Consumed,
    onPressWine: (chosen: number) => navigateToWineDetails({ iWine: chosen, shouldPush: false }),
    onPressPhotoGallery: openGallery,
    onPressDrinkingWindow: () =>
      openRoute(ROUTES.DRINKING_WINDOW, {
        iWine,
        ...(communityDrinkDates && { communityDrinkDates: JSON.stringify(communityDrinkDates) }),
        ...(proDrinkDates && { proDrinkDates: JSON.stringify(proDrinkDates) }),
      }),
    onPressValue: () => openRoute(ROUTES.VALUATION, { wineId: iWine }),
  };
}
