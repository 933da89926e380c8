import { useIntl } from 'react-intl';

import { mayBeSaved } from '@/api/client/trackOutcome';
import { CATEGORIES, CONTAINER_NAME } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectAllConsumeBottleQueueItems } from '@/store/actionQueue/actionQueueSlice';
import { consumeQueuedBottles, popBottlesToReview } from '@/store/actionQueue/submission/consumeQueuedBottles';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { ActionQueueFooter } from '@/widgets/selection/ActionQueueFooter';
import { useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';

import { ActionQueueList } from './ActionQueueList';
import { useQueueSelection } from './useQueueSelection';

const messages = defineMessages({
  title: { defaultMessage: 'Remove Bottles Queue', id: 'nZ2OZ2Rx' },
  consume: { defaultMessage: 'Consume', id: 'PmLzwK10' },
  consumed: {
    defaultMessage: 'You consumed {bottles, number} {bottles, plural, one {bottle} other {bottles}} from your cellar.',
    id: '3JyqacBw',
  },
});

const analyticsMeta = { category: CATEGORIES.CONSUME, container_name: CONTAINER_NAME.CONSUME_BOTTLES_ACTION_QUEUE };

export function ConsumeBottlesActionQueueScreen() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const runWhenFocused = useRunWhenFocused();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const { isEditing, toggleMode } = useBulkEditMode();
  const queueItems = useAppSelector(selectAllConsumeBottleQueueItems);
  const { selection, isSubmitting } = useQueueSelection(queueItems);
  useScreenTitle(formatMessage(messages.title));

  const submit = async (selectedIds?: string[]) => {
    const outcome = await dispatch(consumeQueuedBottles(selectedIds));
    if (!outcome) return;
    const { count, hasFailed } = outcome;
    if (hasFailed) {
      // Bottles that were consumed all the same disappear from the queue once the collection has loaded.
      const isUnclear = queueItems.some(({ queueItemId }) => mayBeSaved(queueItemId));
      return sendSaveError(isUnclear ? snackbarMessages.mayBeSaved : undefined);
    }
    sendOutcome({ type: 'info', position: 'bottom', message: formatMessage(messages.consumed, { bottles: count }) });
    runWhenFocused(() => {
      if (isEditing) toggleMode?.();
      openRoute(ROUTES.CONSUME_BOTTLES_ACTION_SEARCH, undefined, 'dismissTo');
      const { bottles, wineIds } = dispatch(popBottlesToReview());
      if (!wineIds.length) return;
      const params = { bottles: JSON.stringify(bottles), wineIds: JSON.stringify(wineIds) };
      openRoute(ROUTES.LEAVE_A_REVIEW_PROMPT_SHEET, params);
    });
  };

  const edit = (ids: ReadonlySet<string>) =>
    openRoute(ROUTES.EDIT_CONSUME_QUEUE_BOTTLES, {
      queueItemIds: [...ids].join(','),
      analyticsMeta: JSON.stringify({ number_of_bottles: ids.size }),
    });

  return (
    <>
      <ActionQueueList
        {...selection}
        analyticsMeta={analyticsMeta}
        queueItems={queueItems}
        searchRoute={ROUTES.CONSUME_BOTTLES_ACTION_SEARCH}
      />
      <ActionQueueFooter
        analyticsMeta={analyticsMeta}
        loading={isSubmitting}
        onEditBulkPress={edit}
        onPrimaryActionPress={(ids) => void submit(ids)}
        primaryActionLabel={formatMessage(messages.consume)}
        selected={selection.selected}
      />
    </>
  );
}
