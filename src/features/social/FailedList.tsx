import { useIntl, type MessageDescriptor } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' } });

type FailedListProps = { icon: string; title: MessageDescriptor; message: MessageDescriptor; onRetry: () => void };

/** Stands in place of what could not be fetched. */
export function FailedList({ icon, title, message, onRetry }: FailedListProps) {
  const { formatMessage } = useIntl();
  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.retry)} onPress={onRetry} />}
      icon={icon}
      message={formatMessage(message)}
      title={formatMessage(title)}
    />
  );
}
