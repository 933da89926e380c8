import { useMixpanel } from '@/analytics/MixpanelProvider';
import { readCellarSummaryAnalytics } from '@/analytics/useCellarSummaryAnalytics';
import type { DiscoveryItem } from '@/api/records/discovery';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { formatVintage } from '@/utils/texts/formatVintage';

import { WineTile } from './WineTile';

type RecommendedWineTileProps = DiscoveryItem & {
  /** Index of the tile in its block, and of the block. */
  horizontalIndex: number;
  verticalIndex: number;
  discoveryFeed: string;
};

export function RecommendedWineTile({
  iWine,
  Wine = '',
  Vintage,
  CScore,
  ImageUrl,
  ThumbnailUrl,
  Campaign,
  horizontalIndex,
  verticalIndex,
  discoveryFeed,
  ...traits
}: RecommendedWineTileProps) {
  const { track } = useMixpanel();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const label = `${formatVintage(Vintage)} ${Wine}`.trim();

  const openWine = () => {
    navigateToWineDetails({ iWine, shouldPush: true });
    track(EVENTS.PRESS_WINE_CARD, {
      action: ACTIONS.PRESS,
      category: CATEGORIES.HOME,
      entity: ENTITY.WINE_CARD,
      screen_name: ROUTES.HOME,
      label,
      iWine,
      discoveryFeed,
      verticalIndex,
      horizontalIndex,
      currentCommunityScore: CScore,
      campaign: Campaign,
      ...readCellarSummaryAnalytics(),
    });
  };

  return <WineTile {...traits} labelImage={ImageUrl || ThumbnailUrl} onPress={openWine} score={CScore} title={label} />;
}
