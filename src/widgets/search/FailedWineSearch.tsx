import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { useGetIsFocused } from '@/navigation/currentRoute/useGetIsFocused';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Wines', id: 'Ez3ZaZwF' },
  reason: { defaultMessage: 'There was an error fetching the wines.', id: 'cWcV6y7V' },
});

export function FailedWineSearch({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  const getIsFocused = useGetIsFocused();
  return (
    <FailedLoad
      icon="Wine"
      message={formatMessage(messages.reason)}
      // Not while the screen is covered: the only match would open when the member returns for something else.
      onRetry={() => getIsFocused() && onRetry()}
      title={formatMessage(messages.failed)}
    />
  );
}
