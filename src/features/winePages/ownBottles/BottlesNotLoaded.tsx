import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ failed: { defaultMessage: 'Unable to Retrieve Bottles', id: 'nHA/Os+L' } });

/** Replaces a partial list of the member's bottles, which would look complete. */
export function BottlesNotLoaded({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return <FailedLoad onRetry={onRetry} size="line" title={formatMessage(messages.failed)} />;
}
