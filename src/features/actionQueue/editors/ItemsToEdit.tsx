import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';

import { DeadEnd } from '@/navigation/DeadEnd';
import { selectQueueItemIdsUnderWay } from '@/store/actionQueue/actionQueueSlice';
import { mayBeMade } from '@/store/collection/newBottles';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { messages as formMessages } from '@/widgets/bottles/form/messages';

const messages = defineMessages({ underWay: { defaultMessage: 'These bottles are being saved.', id: '+uTMfDfU' } });

type ItemsToEditProps = {
  queueItemIds: string;
  /** The editor. It begins with the items as they are once they can be changed. */
  children: ReactNode;
};

/** The queue leads to no editor of items that have to stay as they are, but the browser's way forward does. */
export function ItemsToEdit({ queueItemIds, children }: ItemsToEditProps) {
  const { formatMessage } = useIntl();
  const obstacle = useAppSelector((state) => {
    const ids = queueItemIds.split(',');
    const idsUnderWay = selectQueueItemIdsUnderWay(state);
    if (ids.some((id) => idsUnderWay.includes(id))) return messages.underWay;
    return ids.some(mayBeMade) ? formMessages.mayBeSaved : undefined;
  });
  return obstacle ? <DeadEnd message={formatMessage(obstacle)} /> : children;
}
