import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, CONTAINER_NAME, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { text, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { selectAddBottleQueueItemsByIds, updateQueueItems } from '@/store/actionQueue/actionQueueSlice';
import type { AddBottleQueueItem } from '@/store/actionQueue/queueItems';
import type { ChangedFields } from '@/store/collection/model/bottleForms/fieldChecker';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';
import { messages } from '@/widgets/bottles/form/messages';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { useWine } from '@/widgets/wine/useWine';

import { getBottleSelectionSummaryForAddQueueItems } from '../bottleSelectionSummary';
import { BottleSelectionSummary } from '../BottleSelectionSummary';
import { ItemsNotQueued } from '../ItemsNotQueued';
import { WhenItemsEditable } from '../WhenItemsEditable';
import { EditBottlesBulkForm } from './EditBottlesBulkForm';
import { getBulkEditPayload } from './getBulkEditPayload';
import { useEditBulkBottlesDefaults, type QueueItemValues } from './useEditBulkBottlesDefaults';

/**
 * Fields for which the form shows a default, because no item has a value. Saved too, since the member has seen them.
 */
const getFilledIn = (items: readonly AddBottleQueueItem[]) => {
  const isMissing = (field: 'location' | 'purchaseDate' | 'storeName') => items.every((item) => !item[field]);
  return {
    ...(isMissing('location') && { location: true }),
    ...(isMissing('purchaseDate') && { purchaseDate: true }),
    ...(isMissing('storeName') && { storeName: true }),
  };
};

function EditItems({ items }: { items: [AddBottleQueueItem, ...AddBottleQueueItem[]] }) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const { sendMessage } = useSnackbar();
  const defaultValues = useEditBulkBottlesDefaults(items);
  const [{ iWine }] = items;
  const wine = useWine({ iWine });

  const leave = () => {
    const analyticsMeta = JSON.stringify({ category: CATEGORIES.ADD_BOTTLES });
    openRoute(ROUTES.ACTION_QUEUE, { flow: 'addBottles', analyticsMeta }, 'dismissTo');
  };

  const save = (values: QueueItemValues, changed: ChangedFields<QueueItemValues>) => {
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      screen_name: screenName,
      category: CATEGORIES.ADD_BOTTLES,
      action: ACTIONS.PRESS,
      entity: ENTITY.PRIMARY_ACTION,
      container_name: CONTAINER_NAME.EDIT_QUEUE_BOTTLES_FORM,
      label: 'Save',
    });
    const ids = items.map(({ queueItemId }) => queueItemId);
    dispatch(updateQueueItems(getBulkEditPayload(ids, values, { ...getFilledIn(items), ...changed })));
    const bottles = items.reduce((sum, { quantity }) => sum + quantity, 0);
    sendMessage({ type: 'info', position: 'top', message: formatMessage(messages.updateSuccess, { bottles }) });
    goBack();
  };

  return (
    <EditBottlesBulkForm
      defaultValues={defaultValues}
      handleClose={leave}
      handleFormSubmit={save}
      header={(quantity) =>
        items.length > 1 ? (
          <BottleSelectionSummary
            items={getBottleSelectionSummaryForAddQueueItems(items).map((row) => ({
              ...row,
              quantity: quantity ?? row.quantity,
            }))}
          />
        ) : (
          <WineOfForm {...wine} iWine={iWine} />
        )
      }
      items={items}
    />
  );
}

function EditQueueItems({ queueItemIds }: { queueItemIds: string }) {
  // Read once, when the form opens: it keeps its own values until they are saved.
  const [[first, ...others]] = useState(() =>
    selectAddBottleQueueItemsByIds(store.getState(), queueItemIds.split(',')),
  );
  return first ? <EditItems items={[first, ...others]} /> : <ItemsNotQueued />;
}

/** Edits bottles that are queued to be added. */
export const EditQueueItemsScreen = withRouteParams({ queueItemIds: withDefault(text, '') }, (params) => (
  // Resets the form for other items.
  <WhenItemsEditable key={params.queueItemIds} {...params}>
    <EditQueueItems {...params} />
  </WhenItemsEditable>
));
