import { useIntl } from 'react-intl';

import { CATEGORIES, CONTAINER_NAME } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectAllAddBottleQueueItems } from '@/store/actionQueue/actionQueueSlice';
import { addQueuedBottles } from '@/store/actionQueue/submission/addQueuedBottles';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { ActionQueueFooter } from '@/widgets/selection/ActionQueueFooter';

import { ActionQueueList } from './ActionQueueList';
import { useQueueSelection } from './useQueueSelection';

const messages = defineMessages({
  title: { defaultMessage: 'Add Bottles Queue', id: '50zwBUH0' },
  addToCellar: { defaultMessage: 'Add to Cellar', id: 'EwVcW4V9' },
  added: {
    defaultMessage: 'You added {bottles, number} {bottles, plural, one {bottle} other {bottles}}.',
    id: 'N3k0nUw4',
  },
});

const SOME_FAILED = 'Unable to add some wines -- please try again/';

const analyticsMeta = { category: CATEGORIES.ADD_BOTTLES, container_name: CONTAINER_NAME.ADD_BOTTLES_ACTION_QUEUE };

export function AddBottleActionQueueScreen() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const runWhenFocused = useRunWhenFocused();
  const { sendOutcome } = useSnackbar();
  const queueItems = useAppSelector(selectAllAddBottleQueueItems);
  const { selection, isSubmitting } = useQueueSelection(queueItems);
  useScreenTitle(formatMessage(messages.title));

  const submit = async (selectedIds?: string[]) => {
    const outcome = await dispatch(addQueuedBottles(selectedIds));
    if (!outcome) return;
    const { bottles, hasFailed, isQueueSent } = outcome;
    sendOutcome({
      type: hasFailed ? 'error' : 'info',
      position: 'top',
      message: hasFailed ? SOME_FAILED : formatMessage(messages.added, { bottles }),
    });
    if (!hasFailed && isQueueSent) runWhenFocused(() => openRoute(ROUTES.HOME));
  };

  return (
    <>
      <ActionQueueList
        {...selection}
        analyticsMeta={analyticsMeta}
        queueItems={queueItems}
        searchRoute={ROUTES.ADD_BOTTLES_ACTION_SEARCH}
      />
      <ActionQueueFooter
        analyticsMeta={analyticsMeta}
        loading={isSubmitting}
        onEditBulkPress={(ids) => openRoute(ROUTES.EDIT_QUEUE_ITEMS, { queueItemIds: [...ids].join(',') })}
        onPrimaryActionPress={(ids) => void submit(ids)}
        primaryActionLabel={formatMessage(messages.addToCellar)}
        selected={selection.selected}
      />
    </>
  );
}
