import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppDispatch } from '@/store/store';
import { setFilters, type NotesScope } from '@/store/wines/winesSlice';

/** Opens the list of a wine's reviews on some of them, at one of the professional ones when it is named. */
export function useOpenReviewDetails(wineId: number) {
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  return (scope: NotesScope, iReview?: number) => {
    dispatch(setFilters({ notes: { scope } }));
    const params = { wineId: String(wineId), ...(iReview && { iReview: String(iReview) }) };
    openRoute(ROUTES.WINE_REVIEW_DETAILS, params, 'push');
  };
}
