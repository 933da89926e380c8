import { useEffect, useState } from 'react';

import { useSharing } from '@/navigation/webPages/useSharing';
import { store, useAppDispatch } from '@/store/store';
import { selectVintagesFetchStatus } from '@/store/wines/winesSlice';
import { fetchVintagesThunk } from '@/store/wines/wineThunks';
import { useWine } from '@/widgets/wine/useWine';

import { useBottleButtons } from '../actions/useBottleButtons';
import { useScoresAfterReview } from '../actions/useScoresAfterReview';
import { AboutCard } from '../facts/AboutCard';
import { CommunityHoldingsCard } from '../facts/CommunityHoldingsCard';
import { CompareVintageCard } from '../facts/CompareVintageCard';
import { LikeDislikeWine } from '../LikeDislikeWine';
import { ActivityCard } from '../ownBottles/ActivityCard';
import { BottlesInventoryCard } from '../ownBottles/BottlesInventoryCard';
import { LeaveAReviewCard } from '../reviews/LeaveAReviewCard';
import { ProReviewsCard } from '../reviews/ProReviewsCard';
import { ReviewsCard } from '../reviews/ReviewsCard';
import { MyValuationCard } from '../values/MyValuationCard';
import { DrinkingWindowCard } from '../windows/DrinkingWindowCard';
import { getMyWindow } from '../windows/getMyWindow';
import { useWineDrinkingWindow } from '../windows/useWineDrinkingWindow';
import { DetailsTop } from './banner/DetailsTop';
import { useOnWineLoaded } from './useOnWineLoaded';
import { useCardPlaceholders } from './useCardPlaceholders';
import { useTitleInHeader } from './useTitleInHeader';
import { useValuationsOfWine } from './useValuationsOfWine';
import { useWineActionsSheet } from './useWineActionsSheet';
import { useWineDetailsCards, type WineDetailsCard } from './useWineDetailsCards';

export function useWineDetailsRedesign(wineId: number) {
  const dispatch = useAppDispatch();
  const { wine, card, loading, hasFetched, hasLoaded, isNotFound, retry } = useWine({
    iWine: wineId,
    shouldAlwaysFetch: true,
  });
  const { loading: drinkDatesLoading, drinkingWindows, ...windowsLoad } = useWineDrinkingWindow(wineId);
  const { valuations, valuationsError, valuationsLoading, refetchValuations } = useValuationsOfWine(wine);
  const bottleButtons = useBottleButtons(wineId);
  const { shareWine } = useSharing({ wineId });
  const { openWineActionsSheet } = useWineActionsSheet(wineId, wine);
  const { withBottlesPlaceholder, withActivityPlaceholder, haveBottlesFailed } = useCardPlaceholders(
    wineId,
    wine,
    hasLoaded,
  );
  const { wineDetailsCards } = useWineDetailsCards();
  const { onWineNameLayout, ...title } = useTitleInHeader();
  const [hasVintageChartPoints, setHasVintageChartPoints] = useState(true);

  useEffect(() => {
    void dispatch(fetchVintagesThunk(wineId));
  }, [dispatch, wineId]);
  useOnWineLoaded(hasLoaded, () => {
    if (windowsLoad.hasFailed) windowsLoad.retry();
    if (selectVintagesFetchStatus(store.getState()) === 'failed') void dispatch(fetchVintagesThunk(wineId));
  });

  useScoresAfterReview(wineId);

  const renderItem = ({ item }: { item: WineDetailsCard }) => {
    if (!wine) return null;
    const windows = {
      myDrinkDates: getMyWindow(wine),
      communityDrinkDates: drinkingWindows?.community,
      proDrinkDates: drinkingWindows?.pro,
      drinkDatesLoading,
    };
    switch (item.cardType) {
      case 'WineBanner':
        return <DetailsTop {...{ ...windows, onWineNameLayout, valuations, valuationsLoading, wine }} />;
      case 'LikeDislikeWine':
        return <LikeDislikeWine wineId={wineId} />;
      case 'CellarInventory':
        return withBottlesPlaceholder(<BottlesInventoryCard wine={wine} />);
      case 'Activity':
        return withActivityPlaceholder(<ActivityCard areBottlesMissing={haveBottlesFailed} wineId={wineId} />);
      case 'Reviews':
        return <ReviewsCard />;
      case 'LeaveAReview':
        return <LeaveAReviewCard />;
      case 'ProReviews':
        return <ProReviewsCard />;
      case 'CompareVintages':
        return <CompareVintageCard {...{ hasVintageChartPoints, setHasVintageChartPoints, wineId }} />;
      case 'DrinkingWindow':
        return (
          <DrinkingWindowCard
            {...windows}
            onRetry={windowsLoad.hasFailed ? windowsLoad.retry : undefined}
            wine={wine}
          />
        );
      case 'Value':
        return (
          <MyValuationCard {...{ refetchValuations, valuations, valuationsError, valuationsLoading }} wine={wine} />
        );
      case 'About':
        return <AboutCard wine={wine} />;
      case 'CommunityHoldings':
        return <CommunityHoldingsCard wine={wine} />;
    }
  };

  return {
    ...title,
    ...bottleButtons,
    wine,
    card,
    isNotFound,
    retry,
    wineDetailsCards,
    renderItem,
    /** The first fetch of the wine hasn't ended yet. Later ones run in the background. */
    loading: !hasFetched,
    contentLoading: loading || bottleButtons.consumeLoading || drinkDatesLoading || valuationsLoading,
    handleShare: () => void shareWine(),
    openWineActionsSheet,
  };
}
