import { useIntl } from 'react-intl';

import { TextButton } from '@/design-system/buttons/TextButton';
import { Callout } from '@/design-system/callouts/Callout';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to load the values of this wine.', id: 'whGsmP9/' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
});

/** Nobody knows then whether the member has set any. */
export function ValuesNotLoaded({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Callout primaryAction={<TextButton onPress={onRetry}>{formatMessage(messages.retry)}</TextButton>}>
      {formatMessage(messages.failed)}
    </Callout>
  );
}
