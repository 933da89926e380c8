import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { mayBeSaved } from '@/api/client/trackOutcome';
import { ACTIONS, CATEGORIES, CONTAINER_NAME, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { ThreeDotsButton } from '@/design-system/pressables/ThreeDotsButton';
import type { SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { removeQueueItem } from '@/store/actionQueue/actionQueueSlice';
import type { QueueItem } from '@/store/actionQueue/queueItems';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' },
  remove: { defaultMessage: 'Remove', id: 'G/yZLul6' },
});

const MENU_LABEL = 'open card action menu';
/** Longer than usual: with the item gone, the message can't be shown again. */
const UNCLEAR_MS = 7000;

type ActionQueueCardMenuProps = Pick<QueueItem, 'queueItemId' | 'flow'> & {
  /** While the item is being sent. */
  disabled: boolean;
  analyticsMeta?: AnalyticsMeta;
};

export function ActionQueueCardMenu({ queueItemId, flow, disabled, analyticsMeta }: ActionQueueCardMenuProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const { sendOutcome } = useSnackbar();
  const styles = getStyles(useCustomTheme());

  const reported = {
    screen_name: ROUTES.ACTION_QUEUE,
    category: CATEGORIES.BULK_ACTION,
    action: ACTIONS.PRESS,
    entity: ENTITY.PRIMARY_ACTION,
    container_name: CONTAINER_NAME.ACTION_QUEUE_CARD_MENU,
  };
  const edit = () => {
    track(EVENTS.PRESS_EDIT, { ...reported, variant: flow, label: 'Edit' });
    openRoute(flow === 'addBottles' ? ROUTES.EDIT_QUEUE_ITEMS : ROUTES.EDIT_CONSUME_QUEUE_BOTTLES, {
      queueItemIds: queueItemId,
    });
  };
  const remove = () => {
    track(EVENTS.PRESS_REMOVE, { ...reported, label: 'Remove' });
    dispatch(removeQueueItem({ id: queueItemId }));
    if (mayBeSaved(queueItemId)) {
      sendOutcome({ position: 'top', timeout: UNCLEAR_MS, message: formatMessage(snackbarMessages.checkFirst) });
    }
  };

  const { open } = useSelectSheet((): SelectSheetRequest => ({
    type: 'ActionMenu',
    options: [
      { label: formatMessage(messages.edit), icon: 'NotePencil', onPress: edit },
      { label: formatMessage(messages.remove), icon: 'Trash', isDestructive: true, onPress: remove },
    ],
    analyticsMeta: {
      ...analyticsMeta,
      screen_name: screenName,
      component_name: 'ActionQueueCardMenu',
      label: 'press more icon on action queue card',
    },
  }));

  return (
    <ThreeDotsButton
      accessibilityHint={MENU_LABEL}
      accessibilityLabel={MENU_LABEL}
      accessibilityRole="menu"
      analyticsMeta={{ ...analyticsMeta, event: EVENTS.PRESS_ICON_BUTTON }}
      isTop
      isTrailing
      disabled={disabled}
      onPress={open}
      style={styles.inline}
    />
  );
}

// Keeps the touch target from pushing the text below the title down.
const getStyles = themed(({ spacing }) => ({ inline: { marginBottom: -spacing.baseAndAHalf } }));
