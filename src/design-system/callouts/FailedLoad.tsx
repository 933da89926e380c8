import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { TextButton } from '../buttons/TextButton';
import { useCustomTheme } from '../theme/useCustomTheme';
import { Callout } from './Callout';
import { EmptyScreen, type EmptyScreenProps } from './EmptyScreen';
import { EmptyScreenButton } from './EmptyScreenButton';
import { useRetryWhenOnline } from './useRetryWhenOnline';

const messages = defineMessages({
  message: { defaultMessage: 'Check your connection and try again.', id: 'xUnZ3uBJ' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
});

type FailedLoadProps = Pick<EmptyScreenProps, 'icon' | 'isOnBlack' | 'message'> & {
  title: string;
  /** `line` shows no message: for cards, and beside content that is already shown. */
  size?: 'page' | 'line';
  /** Omit it where a retry wouldn't help. */
  onRetry?: () => void;
};

export function FailedLoad({
  title,
  size = 'page',
  icon = 'CollectionNone',
  message,
  onRetry,
  ...rest
}: FailedLoadProps) {
  const { formatMessage } = useIntl();
  const { spacing } = useCustomTheme();
  useRetryWhenOnline(onRetry);
  const retry = formatMessage(messages.retry);
  if (size === 'line') {
    return (
      <Callout
        icon="WarningCircle"
        primaryAction={onRetry && <TextButton onPress={onRetry}>{retry}</TextButton>}
        variant="muted"
      >
        {title}
      </Callout>
    );
  }
  return (
    <EmptyScreen
      {...rest}
      buttons={!!onRetry && <EmptyScreenButton label={retry} onPress={onRetry} />}
      icon={icon}
      message={message ?? formatMessage(messages.message)}
      style={{ paddingBottom: spacing.large }}
      title={title}
    />
  );
}
