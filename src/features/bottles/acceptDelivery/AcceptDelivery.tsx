import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { formStyles } from '@/design-system/forms/formStyles';
import { numbers, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { UNKNOWN_COUNT } from '@/widgets/collection/unknownCount';
import { StreamlinedWineData } from '@/widgets/wine/cards/StreamlinedWineData';

import type { RenderWine } from '../BottlesPlaceholder';
import { WhenCollectionLoaded } from '../WhenCollectionLoaded';
import { AcceptDeliveryForm } from './AcceptDeliveryForm';

const renderWine: RenderWine = (card) => (
  <StreamlinedWineData
    {...card}
    primaryDescription={UNKNOWN_COUNT}
    secondaryDescription={UNKNOWN_COUNT}
    secondaryDescriptionIcon="CalendarBlank"
    style={formStyles.wineContext}
  />
);

export const AcceptDelivery = withConfirmationModal(
  withRouteParams({ wineId: integer, bottleIds: withDefault(numbers, []) }, ({ wineId, bottleIds }) => (
    <WhenCollectionLoaded renderWine={renderWine} wineId={wineId}>
      {/* Resets the form for other bottles. */}
      <AcceptDeliveryForm key={`${wineId} ${bottleIds.join()}`} bottleIds={bottleIds} wineId={wineId} />
    </WhenCollectionLoaded>
  )),
);
