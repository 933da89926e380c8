import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Wines', id: 'Ez3ZaZwF' },
  reason: { defaultMessage: 'There was an error fetching the wines.', id: 'cWcV6y7V' },
});

export function FailedWineSearch({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <FailedLoad
      icon="Wine"
      message={formatMessage(messages.reason)}
      onRetry={onRetry}
      title={formatMessage(messages.failed)}
    />
  );
}
