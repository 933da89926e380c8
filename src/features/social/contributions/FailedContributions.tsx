import { useIntl, type MessageDescriptor } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' } });

type FailedContributionsProps = { title: MessageDescriptor; message: MessageDescriptor; onRetry: () => void };

export function FailedContributions({ title, message, onRetry }: FailedContributionsProps) {
  const { formatMessage } = useIntl();
  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.retry)} onPress={onRetry} />}
      icon="ChatText"
      message={formatMessage(message)}
      title={formatMessage(title)}
    />
  );
}
