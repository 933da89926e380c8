import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { numbers, oneOf, wholeNumber, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';

import { WhenCollected } from '../WhenCollected';
import { RelocateBottlesForm, SOURCES } from './RelocateBottlesForm';

/** Moves bottles of one wine to another place in the cellar. */
export const RelocateBottlesScreen = withConfirmationModal(
  withRouteParams(
    {
      wineId: wholeNumber,
      bottleIds: withDefault(numbers, []),
      source: withDefault(oneOf(SOURCES), 'streamlined'),
    },
    ({ wineId, bottleIds, source }) => (
      <WhenCollected>
        {/* Opened for other bottles, the form starts anew. */}
        <RelocateBottlesForm
          key={`${wineId} ${bottleIds.join()}`}
          bottleIds={bottleIds}
          source={source}
          wineId={wineId}
        />
      </WhenCollected>
    ),
  ),
);
