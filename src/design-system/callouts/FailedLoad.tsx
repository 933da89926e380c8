import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { EmptyScreen } from './EmptyScreen';
import { EmptyScreenButton } from './EmptyScreenButton';

const messages = defineMessages({
  message: { defaultMessage: 'Check your connection and try again.', id: 'xUnZ3uBJ' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
});

/** Stands in place of what could not be loaded. */
export function FailedLoad({ title, onRetry }: { title: string; onRetry: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.retry)} onPress={onRetry} />}
      message={formatMessage(messages.message)}
      style={getStyles(useCustomTheme()).block}
      title={title}
    />
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  block: { backgroundColor: colors.white, paddingVertical: spacing.extraLarge },
}));
