import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to load the values of this wine.', id: 'whGsmP9/' },
});

/** Nobody knows then whether the member has set any. */
export function ValuesNotLoaded({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return <FailedLoad onRetry={onRetry} size="line" title={formatMessage(messages.failed)} />;
}
