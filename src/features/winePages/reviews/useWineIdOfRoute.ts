import { wholeNumber } from '@/navigation/routeParams/rules';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';

const searchParamsSchema = { wineId: wholeNumber };

/** The wine that the screen is about. Screens are drawn only when it is named: see `withRouteParams`. */
export const useWineIdOfRoute = () => useRouteParams(searchParamsSchema)?.wineId ?? 0;
