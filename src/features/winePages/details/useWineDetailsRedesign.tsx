import { isAnyOf } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useSharing } from '@/navigation/webPages/useSharing';
import { addReviewThunk, deleteMyReviewThunk } from '@/store/notes/noteThunks';
import { listeners, useAppDispatch } from '@/store/store';
import { fetchVintagesThunk, fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { useOnConsumePress } from '@/widgets/bottles/useOnConsumePress';
import { LikeDislikeWine } from '@/widgets/wine/opinion/LikeDislikeWine';
import { useWine } from '@/widgets/wine/useWine';

import { AboutCard } from '../facts/AboutCard';
import { CommunityHoldingsCard } from '../facts/CommunityHoldingsCard';
import { CompareVintageCard } from '../facts/CompareVintageCard';
import { ActivityCard } from '../ownBottles/ActivityCard';
import { BottlesInventoryCard } from '../ownBottles/BottlesInventoryCard';
import { LeaveAReviewCard } from '../reviews/LeaveAReviewCard';
import { ProReviewsCard } from '../reviews/ProReviewsCard';
import { ReviewsCard } from '../reviews/ReviewsCard';
import { MyValuationCard } from '../values/MyValuationCard';
import { DrinkingWindowCard } from '../windows/DrinkingWindowCard';
import { useWineDrinkingWindow } from '../windows/useWineDrinkingWindow';
import { DetailsTop } from './banner/DetailsTop';
import { usePromisedCards } from './usePromisedCards';
import { useTitleInHeader } from './useTitleInHeader';
import { useValuationsOfWine } from './useValuationsOfWine';
import { useWineActionsSheet } from './useWineActionsSheet';
import { useWineDetailsCards, type WineDetailsCard } from './useWineDetailsCards';

/** What the page of a wine knows and does. */
export function useWineDetailsRedesign(wineId: number) {
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const readRoute = useReadRoute();
  const openRoute = useOpenRoute();
  const { wine, loading, hasFetched, isGone } = useWine({ iWine: wineId, shouldAlwaysFetch: true });
  const { loading: drinkDatesLoading, drinkingWindows } = useWineDrinkingWindow(wineId);
  const { valuations, valuationsError, valuationsLoading, refetchValuations } = useValuationsOfWine(wine);
  const { onConsumePress, loading: consumeLoading } = useOnConsumePress(wineId);
  const { shareWine } = useSharing({ wineId });
  const { openWineActionsSheet } = useWineActionsSheet(wineId, wine);
  const { withPlaceOfBottles, withPlaceOfActivity } = usePromisedCards(wineId, wine);
  const { wineDetailsCards } = useWineDetailsCards();
  const { onWineNameLayout, ...title } = useTitleInHeader();
  const [hasVintageChartPoints, setHasVintageChartPoints] = useState(true);

  useEffect(() => {
    void dispatch(fetchVintagesThunk(wineId));
  }, [dispatch, wineId]);

  // The record has the wine's scores, and counts its reviews.
  useEffect(
    () =>
      listeners.startListening({
        matcher: isAnyOf(addReviewThunk.fulfilled, deleteMyReviewThunk.fulfilled),
        effect: () => void dispatch(fetchWineByIdThunk(wineId)),
      }),
    [dispatch, wineId],
  );

  const trackPress = (event: string, label: string) =>
    track(event, {
      category: CATEGORIES.WINE_DETAILS,
      action: ACTIONS.PRESS,
      entity: ENTITY.BUTTON,
      label,
      screen_name: readRoute().pathName,
    });

  const renderItem = ({ item }: { item: WineDetailsCard }) => {
    if (!wine) return null;
    const windows = {
      myDrinkDates: wine.DrinkDates?.find(({ WindowSource }) => WindowSource === 'Personal'),
      communityDrinkDates: drinkingWindows.community,
      proDrinkDates: drinkingWindows.pro,
      drinkDatesLoading,
    };
    switch (item.cardType) {
      case 'WineBanner':
        return <DetailsTop {...{ ...windows, onWineNameLayout, valuations, valuationsLoading, wine }} />;
      case 'LikeDislikeWine':
        return <LikeDislikeWine wineId={wineId} />;
      case 'CellarInventory':
        return withPlaceOfBottles(<BottlesInventoryCard wine={wine} />);
      case 'Activity':
        return withPlaceOfActivity(<ActivityCard wineId={wineId} />);
      case 'Reviews':
        return <ReviewsCard />;
      case 'LeaveAReview':
        return <LeaveAReviewCard />;
      case 'ProReviews':
        return <ProReviewsCard />;
      case 'CompareVintages':
        return <CompareVintageCard {...{ hasVintageChartPoints, setHasVintageChartPoints, wineId }} />;
      case 'DrinkingWindow':
        return <DrinkingWindowCard {...windows} wine={wine} />;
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
    wine,
    isGone,
    wineDetailsCards,
    renderItem,
    /** The first fetch of the wine has yet to end. Later ones go on behind the page. */
    loading: wineId > 0 && !hasFetched,
    contentLoading: loading || consumeLoading || drinkDatesLoading || valuationsLoading,
    consumeLoading,
    onConsumePress: () => {
      trackPress(EVENTS.PRESS_CONSUME, 'Consume');
      void onConsumePress();
    },
    onAddPress: () => {
      if (!wine) return;
      trackPress(EVENTS.PRESS_ADD_BOTTLES, 'Add Bottles');
      openRoute(ROUTES.ADD_BOTTLES, { wineId: String(wine.iWine) });
    },
    handleShare: () => void shareWine(),
    openWineActionsSheet,
  };
}
