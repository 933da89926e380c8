import { useIntl } from 'react-intl';

import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { getBottlesAvailableForSizes } from '@/store/collection/model/bottles/describeSizes';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import type { WineCardFields } from '@/widgets/wine/cards/getWineCardFields';
import { getLocationBinString } from '@/widgets/wine/texts/getLocationBinString';

import { FormWineCard } from './FormWineCard';

type WineOfBottlesProps = {
  card: WineCardFields;
  bottles: readonly (Bottle | CellarBottle)[];
  /** Word for the bottles' state. Defaults to "Available". */
  state?: string;
};

export function WineOfBottles({ card, bottles, state }: WineOfBottlesProps) {
  const { formatMessage } = useIntl();
  const places = bottles.map((bottle) =>
    'BottleState' in bottle ? { location: bottle.Location, bin: bottle.Bin } : bottle,
  );
  return (
    <FormWineCard
      card={card}
      locationSummaryString={getLocationBinString(places)}
      sizeSummaryString={getBottlesAvailableForSizes(bottles, formatMessage, state)}
    />
  );
}
