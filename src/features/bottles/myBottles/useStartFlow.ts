import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { RequestError } from '@/api/client/handleResponse';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useNavigateToConsumeBottles } from '@/widgets/bottles/useNavigateToConsumeBottles';
import { useUndrinkBottles } from '@/widgets/bottles/useUndrinkBottles';

import { bottlesMessages } from '../bottlesMessages';
import type { Flow } from './flows';

/** Returns the function that continues the flow with the selected bottles. They must all be in the same state. */
export function useStartFlow(wineId: number, flow: Flow) {
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const openRoute = useOpenRoute();
  const runWhenFocused = useRunWhenFocused();
  const { navigateToConsumeBottles } = useNavigateToConsumeBottles();
  const { openConfirmUndrinkModal, undrinkBottles, sendUndrinkError, closeModal } = useUndrinkBottles();

  return (bottles: readonly Bottle[]) => {
    const ids = bottles.map(({ iBottle }) => iBottle);
    const params = { wineId: String(wineId), bottleIds: ids.join(',') };

    const undrink = async () => {
      try {
        await undrinkBottles(wineId, ids);
        runWhenFocused(() => openRoute(ROUTES.BOTTLE_DETAILS, params));
      } catch (error) {
        sendUndrinkError(error, bottlesMessages.restoreError);
        // Keeps the dialog open, so that a retry is for the same bottles. If they were restored after all, they leave
        // the list below, and the member would select others.
        const { isUnclear, isUnsent } = error as RequestError;
        if (isUnclear || isUnsent) return;
      }
      closeModal();
    };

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
