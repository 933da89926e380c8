import { integer } from '@/navigation/routeParams/rules';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';

const searchParamsSchema = { wineId: integer };

/** The wine in the route's params. Screens are only rendered if there is one: see `withRouteParams`. */
export const useWineIdOfRoute = () => useRouteParams(searchParamsSchema)?.wineId ?? 0;
