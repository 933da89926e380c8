import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { EmptyScreen } from './EmptyScreen';
import { EmptyScreenButton } from './EmptyScreenButton';

const messages = defineMessages({
  message: { defaultMessage: 'Check your connection and try again.', id: 'xUnZ3uBJ' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
});

type FailedScreenProps = { title: string; icon?: string; onRetry: () => void };

/** Stands where nothing could be loaded. */
export function FailedScreen({ title, icon, onRetry }: FailedScreenProps) {
  const { formatMessage } = useIntl();
  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.retry)} onPress={onRetry} />}
      icon={icon}
      message={formatMessage(messages.message)}
      title={title}
    />
  );
}
