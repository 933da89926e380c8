import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { numbers, wholeNumber, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';

import { WhenCollected } from '../WhenCollected';
import { AcceptDeliveryForm } from './AcceptDeliveryForm';

/** Puts pending bottles of one wine into the cellar. */
export const AcceptDelivery = withConfirmationModal(
  withRouteParams({ wineId: wholeNumber, bottleIds: withDefault(numbers, []) }, ({ wineId, bottleIds }) => (
    <WhenCollected>
      {/* Opened for other bottles, the form starts anew. */}
      <AcceptDeliveryForm key={`${wineId} ${bottleIds.join()}`} bottleIds={bottleIds} wineId={wineId} />
    </WhenCollected>
  )),
);
