import type { WineSearchResult } from '@/api/records/search';
import { WineCard } from '@/widgets/search/results/WineCard';

import { ScrollableVintageRibbon } from './ScrollableVintageRibbon';

type SearchWineCardProps = {
  wine: WineSearchResult;
  selectedVintage?: number;
  onVintagePress: (iWine: number, vintage: number) => void;
  /** Shows a button that adds a vintage. Receives the id of an existing one. */
  onAddVintage?: (iWine: number) => void;
};

export function SearchWineCard({ wine, ...ribbon }: SearchWineCardProps) {
  const { iMasterFamily, Wine, ImageUrl, Vintages, ...traits } = wine;
  return (
    <WineCard
      Appellation={traits.Appellation}
      Color={traits.Color}
      Country={traits.Country}
      // Remounted when the list recycles the card for another wine, so that it starts at the first vintage.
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
