import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';

import { DeadEnd } from '@/navigation/DeadEnd';
import { selectLockedQueueItemIds } from '@/store/actionQueue/actionQueueSlice';
import { mayBeCreated } from '@/store/collection/newBottles';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { messages as formMessages } from '@/widgets/bottles/form/messages';

const messages = defineMessages({ underWay: { defaultMessage: 'These bottles are being saved.', id: '+uTMfDfU' } });

type WhenItemsEditableProps = {
  queueItemIds: string;
  /** The editor. It begins with the items as they are once they can be changed. */
  children: ReactNode;
};

/** The queue leads to no editor of items that have to stay as they are, but the browser's way forward does. */
export function WhenItemsEditable({ queueItemIds, children }: WhenItemsEditableProps) {
  const { formatMessage } = useIntl();
  const obstacle = useAppSelector((state) => {
    const ids = queueItemIds.split(',');
    const lockedIds = selectLockedQueueItemIds(state);
    if (ids.some((id) => lockedIds.includes(id))) return messages.underWay;
    return ids.some(mayBeCreated) ? formMessages.mayBeSaved : undefined;
  });
  return obstacle ? <DeadEnd message={formatMessage(obstacle)} /> : children;
}
