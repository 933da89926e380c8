import { useIntl } from 'react-intl';

import type { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import {
  testWineActionAcceptDeliveryButton,
  testWineActionAddBottlesButton,
  testWineActionAddNewVintageButton,
  testWineActionAddReviewButton,
  testWineActionConsumeButton,
  testWineActionRelocateButton,
  testWineActionRelocateUndrinkButton,
  testWineActionUndrinkButton,
  testWineActionViewDetailsButton,
  testWineActionViewMyBottlesButton,
  testWineActionWhereToBuyButton,
} from '@/constants/testIds';
import type { ActionMenuItemProps } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { defineMessages } from '@/utils/defineMessages';
import { useNavigateToConsumeBottles } from '@/widgets/bottles/useNavigateToConsumeBottles';
import { useAddNewVintage } from '@/widgets/wine/useAddNewVintage';

import { getBottleIdsInStateForWineId } from './getBottleIdsInStateForWineId';
import type { WineAction } from './getWineActionOptions';
import { useWhereToBuy } from './useWhereToBuy';

const messages = defineMessages({
  acceptDelivery: { defaultMessage: 'Accept Delivery', id: 'oOH9hFD0' },
  relocate: { defaultMessage: 'Relocate', id: 'KkgD15ZF' },
  relocateUndrink: { defaultMessage: 'Relocate/Un-Drink', id: '+qYRC2nC' },
  undrink: { defaultMessage: 'Un-Drink', id: 'lbmHGLpw' },
  consume: { defaultMessage: 'Consume', id: 'PmLzwK10' },
  addBottles: { defaultMessage: 'Add Bottles', id: 'z86ecbeZ' },
  addReview: { defaultMessage: 'Add Review', id: '0Qsp8zqD' },
  viewWineDetails: { defaultMessage: 'View Wine Details', id: '/61RuOLi' },
  viewMyBottles: { defaultMessage: 'View My Bottles', id: 'hGz7b0lP' },
  addNewVintage: { defaultMessage: 'Add New Vintage', id: 'HbL5Kq2/' },
  whereToBuy: { defaultMessage: 'Where to Buy', id: 'V9O9DwMz' },
});

const ITEM_PROPS: Record<WineAction, { icon: string; testID: string }> = {
  acceptDelivery: { icon: 'Truck', testID: testWineActionAcceptDeliveryButton },
  relocate: { icon: 'Swap', testID: testWineActionRelocateButton },
  relocateUndrink: { icon: 'Swap', testID: testWineActionRelocateUndrinkButton },
  undrink: { icon: 'Swap', testID: testWineActionUndrinkButton },
  consume: { icon: 'CheckSquare', testID: testWineActionConsumeButton },
  addBottles: { icon: 'PlusSquare', testID: testWineActionAddBottlesButton },
  addReview: { icon: 'Chat', testID: testWineActionAddReviewButton },
  viewWineDetails: { icon: 'TextAlignLeft', testID: testWineActionViewDetailsButton },
  viewMyBottles: { icon: 'ListChecks', testID: testWineActionViewMyBottlesButton },
  addNewVintage: { icon: 'CalendarPlus', testID: testWineActionAddNewVintageButton },
  whereToBuy: { icon: 'ShoppingCart', testID: testWineActionWhereToBuyButton },
};

type Wine = {
  wineId: number;
  /** State of the bottles to relocate; `undefined` for all. */
  bottleState?: BottleState;
};

/** Returns a function that turns actions on a wine into rows of a menu. The menu calls it as it opens. */
export function useWineActions() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const { navigateToConsumeBottles } = useNavigateToConsumeBottles();
  const addNewVintage = useAddNewVintage();
  const openOffers = useWhereToBuy();

  const createHandlers = ({ wineId, bottleState }: Wine): Record<WineAction, () => void> => {
    const params = { wineId: String(wineId) };
    const relocate = () => {
      const bottleIds = getBottleIdsInStateForWineId(wineId, bottleState).join(',');
      openRoute(ROUTES.RELOCATE_BOTTLES, { ...params, bottleIds, source: 'cellar' });
    };
    return {
      acceptDelivery: () => openRoute(ROUTES.MY_BOTTLES, { ...params, flow: 'accept delivery' }),
      relocate,
      relocateUndrink: relocate,
      undrink: () => openRoute(ROUTES.MY_BOTTLES, { ...params, flow: 'undrink' }),
      consume: () => navigateToConsumeBottles({ iWine: wineId }),
      addBottles: () => openRoute(ROUTES.ADD_BOTTLES, params),
      addReview: () => openRoute(ROUTES.ADD_TASTING_NOTE, params),
      viewWineDetails: () => navigateToWineDetails({ iWine: wineId, shouldPush: true }),
      viewMyBottles: () => openRoute(ROUTES.MY_BOTTLES, { ...params, flow: 'edit' }),
      addNewVintage: () => addNewVintage(wineId),
      whereToBuy: () => void openOffers(wineId),
    };
  };

  return (wine: Wine, actions: readonly WineAction[]): ActionMenuItemProps[] => {
    const handlers = createHandlers(wine);
    return actions.map((action) => ({
      ...ITEM_PROPS[action],
      label: formatMessage(messages[action]),
      onPress: handlers[action],
    }));
  };
}
