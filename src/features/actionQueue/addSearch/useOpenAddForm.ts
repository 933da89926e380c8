import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';

export function useOpenAddForm() {
  const openRoute = useOpenRoute();
  return (iWine: number) =>
    openRoute(ROUTES.ADD_BOTTLES, { wineId: String(iWine), nextRoute: ROUTES.ADD_BOTTLES_ACTION_SEARCH });
}
