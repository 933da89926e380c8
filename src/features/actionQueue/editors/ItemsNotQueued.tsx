import { useIntl } from 'react-intl';

import { ErrorScreen } from '@/navigation/ErrorScreen';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  notFound: { defaultMessage: 'These bottles are no longer in your queue.', id: 'SDMhmtsA' },
});

/** Shown if the items aren't queued any more: sent, removed, or lost in a restart, as the queue isn't persisted. */
export function ItemsNotQueued() {
  const { formatMessage } = useIntl();
  return <ErrorScreen message={formatMessage(messages.notFound)} />;
}
