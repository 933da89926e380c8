import { useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testConsumeBottlesActionSearchScreen } from '@/constants/testIds';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import {
  selectAllConsumeBottleQueueItems,
  selectLockedQueueItemIds,
  selectTotalItemsInQueue,
} from '@/store/actionQueue/actionQueueSlice';
import { selectCellarAndPending } from '@/store/collection/cellarSelectors';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';
import { store, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { ActionSearchFrame } from './frame/ActionSearchFrame';
import { useCameraResultParams, type CameraResultParams } from './frame/useCameraResult';
import { useLeaveQueueSearch } from './frame/useLeaveQueueSearch';
import { ViewQueueButton } from './frame/ViewQueueButton';
import { OwnBottles } from './ownBottles/OwnBottles';
import { useOwnBottlesSearch, type OwnBottlesSearchState } from './ownBottles/useOwnBottlesSearch';

const messages = defineMessages({
  title: { defaultMessage: 'Consume', id: 'PmLzwK10' },
  placeholder: { defaultMessage: 'Search Your Cellar', id: 'YFIDR2es' },
  advice: {
    defaultMessage:
      "Search to find the wine you're drinking, then select Consume to add it to your collection history.",
    id: 'G5LCMq9G',
  },
});

const VARIANTS: Partial<Record<string, string>> = {
  upc: VARIANT.BARCODE,
  label: VARIANT.LABEL,
  exact: VARIANT.FREEFORM_TEXT,
};

/** The wine's queued bottles, unless they are being sent. */
function getQueuedBottles(iWine: number): number[] {
  const state = store.getState();
  const lockedIds = selectLockedQueueItemIds(state);
  const item = selectAllConsumeBottleQueueItems(state).find(
    ({ iWine: queued, queueItemId }) => queued === iWine && !lockedIds.includes(queueItemId),
  );
  return item?.iBottles ?? [];
}

function useOpenConsumeForm() {
  const openRoute = useOpenRoute();
  return ({ iWine }: CollectionWine, scanned?: number) => {
    const queued = getQueuedBottles(iWine);
    const iBottles = [...new Set([...queued, ...(scanned ? [scanned] : [])])];
    openRoute(ROUTES.CONSUME_BOTTLES, {
      wineId: String(iWine),
      flow: 'streamlined',
      ...(iBottles.length > 0 && { iBottles: iBottles.join(',') }),
      // Omitted if the wine has queued bottles: the form would select only the scanned one, and drop the others.
      ...(scanned && !queued.length && { iBottleFromScannedBarcode: String(scanned) }),
    });
  };
}

/** Tracks the results that are shown, and returns the function that tracks a submission. */
function useTrackConsumeSearch(
  { query, searched, state }: OwnBottlesSearchState,
  { initialSearch, initialSearchMethod }: CameraResultParams,
) {
  const { track } = useMixpanel();
  // Not the current path: a scan with a single match opens the form before its results are reported.
  const screen_name = `/${ROUTES.CONSUME_BOTTLES_ACTION_SEARCH}`;
  const variant = VARIANTS[initialSearchMethod ?? ''] ?? VARIANT.MANUAL;
  const view = { screen_name, category: CATEGORIES.SEARCH, entity: ENTITY.SHEET, action: ACTIONS.VIEW, variant };

  const trackNone = useEffectEvent(() => track(EVENTS.VIEW_NO_RESULTS, { ...view, query: searched }));
  useEffect(() => {
    if (state === 'noMatch') trackNone();
  }, [searched, state]);

  const hasReported = useRef(false);
  const trackResults = useEffectEvent(() => {
    if (hasReported.current) return;
    hasReported.current = true;
    track(EVENTS.VIEW_SEARCH_RESULTS, { ...view, query: searched });
  });
  // Until the list catches up with the text, it contains the matches of the previous one.
  const hasResult = !!initialSearch && searched === query && state === 'found';
  useEffect(() => {
    if (hasResult) trackResults();
  }, [hasResult]);

  return () =>
    track(EVENTS.SUBMIT_SEARCH, {
      category: CATEGORIES.SEARCH,
      screen_name,
      entity: ENTITY.SEARCH,
      action: ACTIONS.SUBMIT,
      query,
    });
}

function ConsumeBottlesSearch() {
  const params = useCameraResultParams();
  const { formatMessage } = useIntl();
  const openForm = useOpenConsumeForm();
  const close = useLeaveQueueSearch();
  const search = useOwnBottlesSearch({ params, bottles: useAppSelector(selectCellarAndPending), openForm });
  const trackSubmission = useTrackConsumeSearch(search, params);
  const title = formatMessage(messages.title);

  return (
    <ActionSearchFrame
      floatingButton={<ViewConsumeQueue />}
      flow="consumeBottles"
      onClose={close}
      onSubmit={trackSubmission}
      placeholder={formatMessage(messages.placeholder)}
      search={search}
      testID={testConsumeBottlesActionSearchScreen}
      title={title}
    >
      <OwnBottles landing={{ icon: 'WineBin', title, message: formatMessage(messages.advice) }} search={search} />
    </ActionSearchFrame>
  );
}

function ViewConsumeQueue() {
  const openRoute = useOpenRoute();
  const isEmpty = !useAppSelector(selectTotalItemsInQueue);
  const items = useAppSelector(selectAllConsumeBottleQueueItems);
  if (isEmpty) return null;
  return (
    <ViewQueueButton
      onPress={() =>
        openRoute(ROUTES.ACTION_QUEUE, {
          flow: 'consumeBottles',
          analyticsMeta: JSON.stringify({ category: CATEGORIES.CONSUME }),
        })
      }
      totalItemsInQueue={items.reduce((sum, { iBottles }) => sum + iBottles.length, 0)}
    />
  );
}

export const ConsumeBottlesActionSearchScreen = withConfirmationModal(ConsumeBottlesSearch);
