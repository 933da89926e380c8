import { chooseProReviews } from './chooseReviews';
import { useOpenReviewDetails } from './useOpenReviewDetails';
import { useProReviews } from './pro/useProReviews';
import { useWineIdOfRoute } from './useWineIdOfRoute';

export function useProReviewsCard() {
  const wineId = useWineIdOfRoute();
  const openReviewDetails = useOpenReviewDetails(wineId);
  const pushToWineReviewDetails = (iReview?: number) => openReviewDetails('pro', iReview);
  return {
    wineId,
    latestProReviews: chooseProReviews(useProReviews().sortedProReviews),
    pushToWineReviewDetails,
    handlePressSeeMore: () => pushToWineReviewDetails(),
  };
}
