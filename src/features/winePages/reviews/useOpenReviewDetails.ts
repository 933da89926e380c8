import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppDispatch } from '@/store/store';
import { setFilters, type NotesScope } from '@/store/wines/winesSlice';

/** Opens the reviews of a wine in the given scope, and scrolls to the professional review `iReview`, if any. */
export function useOpenReviewDetails(wineId: number) {
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  return (scope: NotesScope, iReview?: number) => {
    dispatch(setFilters({ notes: { scope } }));
    const params = { wineId: String(wineId), ...(iReview && { iReview: String(iReview) }) };
    openRoute(ROUTES.WINE_REVIEW_DETAILS, params, 'push');
  };
}
