import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to load the drinking windows', id: 'rYl2okv5' },
});

/** Nobody knows then whether the wine has any. */
export function WindowsNotLoaded({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return <FailedLoad onRetry={onRetry} size="line" title={formatMessage(messages.failed)} />;
}
