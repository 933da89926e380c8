import { useIntl } from 'react-intl';

import { FailedUpdate } from '@/design-system/callouts/FailedUpdate';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to load the values of this wine.', id: 'whGsmP9/' },
});

/** Nobody knows then whether the member has set any. */
export function ValuesNotLoaded({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return <FailedUpdate onRetry={onRetry}>{formatMessage(messages.failed)}</FailedUpdate>;
}
