import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { useCustomTheme } from '../theme/useCustomTheme';
import { EmptyScreen, type EmptyScreenProps } from './EmptyScreen';
import { EmptyScreenButton } from './EmptyScreenButton';

const messages = defineMessages({
  message: { defaultMessage: 'Check your connection and try again.', id: 'xUnZ3uBJ' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
});

type FailedLoadProps = Pick<EmptyScreenProps, 'icon' | 'iconColor' | 'message'> & {
  title: string;
  /** Left out where asking again is of no use. */
  onRetry?: () => void;
};

/** Stands in place of what could not be loaded. */
export function FailedLoad({ icon = 'CollectionNone', message, onRetry, ...rest }: FailedLoadProps) {
  const { formatMessage } = useIntl();
  const { spacing } = useCustomTheme();
  return (
    <EmptyScreen
      {...rest}
      buttons={!!onRetry && <EmptyScreenButton label={formatMessage(messages.retry)} onPress={onRetry} />}
      icon={icon}
      message={message ?? formatMessage(messages.message)}
      style={{ paddingBottom: spacing.large }}
    />
  );
}
