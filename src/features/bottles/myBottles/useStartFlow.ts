import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useSending } from '@/design-system/forms/useSending';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useNavigateToConsumeBottles } from '@/widgets/bottles/useNavigateToConsumeBottles';
import { useUndrinkBottles } from '@/widgets/bottles/useUndrinkBottles';

import { bottlesMessages } from '../bottlesMessages';
import type { Flow } from './flows';

/** Returns the function that continues the flow with the selected bottles. They must all be in the same state. */
export function useStartFlow(wineId: number, flow: Flow) {
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const openRoute = useOpenRoute();
  const { navigateToConsumeBottles } = useNavigateToConsumeBottles();
  const { openConfirmUndrinkModal, undrinkBottles, closeModal } = useUndrinkBottles();
  const { sendSaveError } = useSnackbar();
  const { send } = useSending<Record<string, string>>({
    leave(params) {
      closeModal();
      openRoute(ROUTES.BOTTLE_DETAILS, params);
    },
  });

  return (bottles: readonly Bottle[]) => {
    const ids = bottles.map(({ iBottle }) => iBottle);
    const params = { wineId: String(wineId), bottleIds: ids.join(',') };

    const undrink = () =>
      send({
        request: () => undrinkBottles(wineId, ids).then(() => params),
        onFailed() {
          sendSaveError(bottlesMessages.restoreError);
          closeModal();
        },
      });

    const actions: Record<Flow, () => void> = {
      edit: () => openRoute(ROUTES.EDIT_BOTTLES, { ...params, bottleState: String(bottles[0]?.BottleState) }),
      'accept delivery': () => openRoute(ROUTES.ACCEPT_DELIVERY, params),
      consume: () => navigateToConsumeBottles({ iWine: wineId, iBottles: ids }),
      relocate: () => openRoute(ROUTES.RELOCATE_BOTTLES, { ...params, source: 'cellar' }),
      undrink: () => openConfirmUndrinkModal(ids.length, undrink),
    };

    track(EVENTS.PRESS_CONFIRM, {
      category: CATEGORIES.MY_WINES,
      entity: ENTITY.BUTTON,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      label: flow,
      number_of_bottles: ids.length,
      iWine: String(wineId),
    });
    actions[flow]();
  };
}
