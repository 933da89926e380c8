import { useIntl } from 'react-intl';

import { DeadEnd } from '@/navigation/DeadEnd';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  gone: { defaultMessage: 'These bottles are no longer in your queue.', id: 'SDMhmtsA' },
});

/** For an editor whose items were sent or removed meanwhile. The queue doesn't outlive the app either. */
export function ItemsNotQueued() {
  const { formatMessage } = useIntl();
  return <DeadEnd message={formatMessage(messages.gone)} />;
}
