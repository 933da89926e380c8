import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to load the drinking windows', id: 'rYl2okv5' },
});

/** Not an empty state: the wine may have windows. */
export function WindowsNotLoaded({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return <FailedLoad onRetry={onRetry} size="line" title={formatMessage(messages.failed)} />;
}
