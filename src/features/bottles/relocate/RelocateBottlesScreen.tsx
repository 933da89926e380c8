import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { formStyles } from '@/design-system/forms/formStyles';
import { numbers, oneOf, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { UNKNOWN_COUNT } from '@/widgets/collection/unknownCount';
import { StreamlinedWineData } from '@/widgets/wine/cards/StreamlinedWineData';

import type { RenderWine } from '../BottlesPlaceholder';
import { WhenCollectionLoaded } from '../WhenCollectionLoaded';
import { RelocateBottlesForm, SOURCES } from './RelocateBottlesForm';

const renderWine: RenderWine = (card, iWine) => (
  <StreamlinedWineData
    {...card}
    iWine={iWine}
    pressable
    primaryDescription={UNKNOWN_COUNT}
    secondaryDescription={UNKNOWN_COUNT}
    style={formStyles.wineContext}
  />
);

export const RelocateBottlesScreen = withConfirmationModal(
  withRouteParams(
    {
      wineId: integer,
      bottleIds: withDefault(numbers, []),
      source: withDefault(oneOf(SOURCES), 'streamlined'),
    },
    ({ wineId, bottleIds, source }) => (
      <WhenCollectionLoaded renderWine={renderWine} wineId={wineId}>
        {/* Resets the form for other bottles. */}
        <RelocateBottlesForm
          key={`${wineId} ${bottleIds.join()}`}
          bottleIds={bottleIds}
          source={source}
          wineId={wineId}
        />
      </WhenCollectionLoaded>
    ),
  ),
);
