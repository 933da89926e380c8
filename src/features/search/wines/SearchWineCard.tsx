import type { WineSearchResult } from '@/api/records/search';
import { WineCard } from '@/widgets/search/results/WineCard';

import { ScrollableVintageRibbon } from './ScrollableVintageRibbon';

type SearchWineCardProps = {
  wine: WineSearchResult;
  selectedVintage?: number;
  onVintagePress: (iWine: number, vintage: number) => void;
  /** Offers to add a vintage; gets one that there is. */
  onAddVintage?: (iWine: number) => void;
};

/** A wine that a search has found, with all its vintages. */
export function SearchWineCard({ wine, ...ribbon }: SearchWineCardProps) {
  const { iMasterFamily, Wine, ImageUrl, Vintages, ...traits } = wine;
  return (
    <WineCard
      Appellation={traits.Appellation}
      Color={traits.Color}
      Country={traits.Country}
      // A card that a list uses again for another wine starts at the first vintage.
      footer={Vintages.length > 0 && <ScrollableVintageRibbon key={iMasterFamily} {...ribbon} vintages={Vintages} />}
      labelImage={ImageUrl}
      MasterVarietal={traits.MasterVarietal}
      Region={traits.Region}
      SubRegion={traits.SubRegion}
      testID={`wine-card-${Wine}`}
      title={Wine}
      Varietal={traits.Varietal}
    />
  );
}
