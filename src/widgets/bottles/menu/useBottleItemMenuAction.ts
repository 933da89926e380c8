import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import {
  testWineActionAcceptDeliveryButton,
  testWineActionAddReviewButton,
  testWineActionConsumeButton,
  testWineActionDeleteButton,
  testWineActionEditButton,
  testWineActionRelocateButton,
  testWineActionUndrinkButton,
} from '@/constants/testIds';
import type { SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';

import { useNavigateToConsumeBottles } from '../useNavigateToConsumeBottles';
import { useRemovalActions, type BottlesOfMenu } from './useRemovalActions';

const messages = defineMessages({
  acceptDelivery: { defaultMessage: 'Accept Delivery', id: 'oOH9hFD0' },
  consume: { defaultMessage: 'Consume', id: 'PmLzwK10' },
  relocate: { defaultMessage: 'Relocate', id: 'KkgD15ZF' },
  edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' },
  delete: { defaultMessage: 'Delete', id: 'K3r6DQW7' },
  addReview: { defaultMessage: 'Add Review', id: '0Qsp8zqD' },
  undrink: { defaultMessage: 'Un-Drink', id: 'lbmHGLpw' },
});

type BottleAction = keyof typeof messages;

const ITEM_PROPS: Record<BottleAction, { icon: string; testID: string }> = {
  acceptDelivery: { icon: 'Truck', testID: testWineActionAcceptDeliveryButton },
  consume: { icon: 'CheckCircle', testID: testWineActionConsumeButton },
  relocate: { icon: 'Swap', testID: testWineActionRelocateButton },
  edit: { icon: 'NotePencil', testID: testWineActionEditButton },
  delete: { icon: 'Trash', testID: testWineActionDeleteButton },
  addReview: { icon: 'Chat', testID: testWineActionAddReviewButton },
  undrink: { icon: 'Swap', testID: testWineActionUndrinkButton },
};

function getActions(bottleState: BottleState, hasAddReviewOption: boolean): BottleAction[] {
  if (bottleState === BottleState.IN_MY_CELLAR) return ['consume', 'relocate', 'edit', 'delete'];
  if (bottleState === BottleState.PENDING) return ['consume', 'acceptDelivery', 'edit', 'delete'];
  return [...(hasAddReviewOption ? (['addReview'] as const) : []), 'undrink', 'edit', 'delete'];
}

type BottleMenu = BottlesOfMenu & {
  headerComponent?: () => ReactNode;
  /** For consumed bottles. */
  hasAddReviewOption?: boolean;
  analyticsMeta?: AnalyticsMeta;
};

/** The menu for one or several bottles of a wine. The screen must provide the confirmation dialog. */
export function useBottleItemMenuAction({
  headerComponent,
  hasAddReviewOption = false,
  analyticsMeta,
  ...bottles
}: BottleMenu) {
  const { iWine, iBottles, bottleState } = bottles;
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { navigateToConsumeBottles } = useNavigateToConsumeBottles();
  const { confirmDelete, confirmUndrink } = useRemovalActions(bottles);

  const wine = { wineId: String(iWine) };
  const params = { ...wine, bottleIds: iBottles.join(',') };
  const handlers: Record<BottleAction, () => void> = {
    acceptDelivery: () => openRoute(ROUTES.ACCEPT_DELIVERY, params),
    consume: () => navigateToConsumeBottles({ iWine, iBottles }),
    relocate: () => openRoute(ROUTES.RELOCATE_BOTTLES, { ...params, source: 'cellar' }),
    edit: () => openRoute(ROUTES.EDIT_BOTTLES, { ...params, bottleState: String(bottleState) }),
    delete: confirmDelete,
    addReview: () => openRoute(ROUTES.ADD_TASTING_NOTE, wine),
    undrink: confirmUndrink,
  };

  const { open } = useSelectSheet((): SelectSheetRequest => ({
    type: 'ActionMenu',
    headerComponent,
    analyticsMeta,
    options: getActions(bottleState, hasAddReviewOption).map((action) => ({
      ...ITEM_PROPS[action],
      label: formatMessage(messages[action]),
      onPress: handlers[action],
      isDestructive: action === 'delete',
    })),
  }));
  return { openActionMenu: open };
}
