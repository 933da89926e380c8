import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { TextButton } from '../buttons/TextButton';
import { Callout } from './Callout';

const messages = defineMessages({ retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' } });

/** Stands beside what is shown already when the rest or the news of it could not be loaded. */
export function FailedUpdate({ children, onRetry }: { children: string; onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Callout
      icon="WarningCircle"
      primaryAction={<TextButton onPress={onRetry}>{formatMessage(messages.retry)}</TextButton>}
      variant="muted"
    >
      {children}
    </Callout>
  );
}
