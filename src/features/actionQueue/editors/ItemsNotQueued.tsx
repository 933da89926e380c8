import { useIntl } from 'react-intl';

import { DeadEnd } from '@/navigation/DeadEnd';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  gone: { defaultMessage: 'These bottles are no longer in your queue.', id: 'SDMhmtsA' },
});

/** Shown if the items aren't queued any more: sent, removed, or lost in a restart, as the queue isn't persisted. */
export function ItemsNotQueued() {
  const { formatMessage } = useIntl();
  return <DeadEnd message={formatMessage(messages.gone)} />;
}
