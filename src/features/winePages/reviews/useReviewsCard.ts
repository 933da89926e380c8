import { useAppSelector } from '@/store/store';
import { selectAllNotesOfWine, selectMyNotesOfWine, selectNotesStatusOfWine } from '@/store/wines/notesOfWine';
import { selectNotesLength } from '@/store/wines/winesSlice';

import { chooseCommunityReviews, findMostRecent } from './chooseReviews';
import { useMyId } from './useMyId';
import { useNotes, useLoadNotes } from './useNotes';
import { useOpenReviewDetails } from './useOpenReviewDetails';
import { useWineIdOfRoute } from './useWineIdOfRoute';

export function useReviewsCard() {
  const wineId = useWineIdOfRoute();
  const openReviewDetails = useOpenReviewDetails(wineId);
  const { myNotes, communityNotes } = useAppSelector((state) => selectNotesLength(state, wineId));
  const mine = useAppSelector((state) => selectMyNotesOfWine(state, wineId));
  const all = useAppSelector((state) => selectAllNotesOfWine(state, wineId));
  const status = useAppSelector((state) => selectNotesStatusOfWine(state, wineId, 'allNotes'));
  const myId = useMyId(wineId);
  const { refreshTastingNotes } = useNotes({ iWine: wineId });
  useLoadNotes({ iWine: wineId });

  const reviews = chooseCommunityReviews(all, myId);
  const viewCommunityReviews = () => openReviewDetails('community');
  return {
    wineId,
    /** `false` while loaded notes are refreshed: they stay visible. */
    isLoading: !all.length && (status === 'loading' || status === 'idle'),
    /** The request failed, and no notes had been loaded before. */
    hasFailed: !all.length && status === 'failed',
    refresh: refreshTastingNotes,
    memberReviewCount: communityNotes,
    reviewsData: {
      personalReviews: { total: myNotes, mostRecent: findMostRecent(mine), hasMultiple: mine.length > 1 },
      communityReviews: { reviews, total: reviews.length },
    },
    mostRecentTastingNotes: reviews,
    handleViewAllReviews: viewCommunityReviews,
    handlePressSeeMore: viewCommunityReviews,
    handleViewAllPersonalReviews: () => openReviewDetails('my'),
  };
}
