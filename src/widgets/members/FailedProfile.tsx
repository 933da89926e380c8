import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ failed: { defaultMessage: 'Unable to Retrieve Profile', id: 'OSQZk6O2' } });

export function FailedProfile({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return <FailedLoad onRetry={onRetry} title={formatMessage(messages.failed)} />;
}
