import { useRef } from 'react';

import { BottleState, isConsumedBottle } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { numbers, optional, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import { checkIfIsNotMyBottleConsumptionType } from '@/store/collection/model/bottleForms/consumptionPredicates';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useAppSelector } from '@/store/store';
import type { WineCardFields } from '@/widgets/wine/cards/getWineCardFields';

import { WhenBottlesLoaded } from '../WhenBottlesLoaded';
import { EditConsumedBottlesForm } from './EditConsumedBottlesForm';
import { WineOfConsumed } from './WineOfConsumed';

const routeParams = {
  wineId: integer,
  iBottles: withDefault(numbers, []),
  /** The member's review, passed back to the sheet that asks for one. */
  iNote: optional(integer),
};
type ConsumedBottles = ReadParams<typeof routeParams> & {
  /** At least one. */
  bottles: readonly Bottle[];
};

function DetailsOfBottles({ wineId, iBottles, iNote, bottles }: ConsumedBottles) {
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const isFromCellar = !checkIfIsNotMyBottleConsumptionType(bottles[0] ?? {});
  const params = { wineId: String(wineId), iBottles: iBottles.join(','), ...(iNote && { iNote: String(iNote) }) };
  const isDone = useRef(false);
  const returnToQuestion = (hasDetails: boolean) => {
    isDone.current = true;
    openRoute(
      ROUTES.WHAT_DID_YOU_THINK_SHEET,
      { ...params, showUpdatedBottleDetails: String(hasDetails) },
      'dismissTo',
    );
  };
  // After a reload the question's sheet isn't in the history: it opens above this screen, which closes once it regains
  // focus.
  useRunOnReturnToScreen(() => {
    if (isDone.current) goBack();
  });
  return (
    <EditConsumedBottlesForm
      bottles={bottles}
      isFromCellar={isFromCellar}
      onNavigateBack={() => returnToQuestion(isFromCellar)}
      onSuccess={() => returnToQuestion(true)}
      wineId={wineId}
    />
  );
}

type WineOfCollectedProps = { iWine: number; iBottles: readonly number[]; card: WineCardFields };

/** Shows the bottles from the collection until their records have loaded. */
function WineOfCollected({ iBottles, ...wine }: WineOfCollectedProps) {
  const collected = useAppSelector((state) => selectCellarBottlesByIds(state, iBottles));
  const consumed = collected.filter(({ bottleState }) => bottleState === BottleState.CONSUMED);
  return <WineOfConsumed {...wine} bottles={consumed} />;
}

export const EditConsumedBottles = withConfirmationModal(
  withRouteParams(routeParams, (params) => (
    <WhenBottlesLoaded
      key={`${params.wineId} ${params.iBottles.join()}`}
      bottleIds={params.iBottles}
      isIncluded={isConsumedBottle}
      renderWine={(card, iWine) => <WineOfCollected card={card} iBottles={params.iBottles} iWine={iWine} />}
      wineId={params.wineId}
    >
      {(bottles) => <DetailsOfBottles {...params} bottles={bottles} />}
    </WhenBottlesLoaded>
  )),
);
