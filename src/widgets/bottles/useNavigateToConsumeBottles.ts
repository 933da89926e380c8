import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';

type BottlesToConsume = {
  iWine: number;
  /** Without them the screen offers all bottles of the wine. */
  iBottles?: readonly number[];
};

export function useNavigateToConsumeBottles() {
  const openRoute = useOpenRoute();

  const navigateToConsumeBottles = ({ iWine, iBottles }: BottlesToConsume) =>
    openRoute(ROUTES.CONSUME_BOTTLES, {
      wineId: String(iWine),
      ...(iBottles && { iBottles: iBottles.join(',') }),
    });
  return { navigateToConsumeBottles };
}
