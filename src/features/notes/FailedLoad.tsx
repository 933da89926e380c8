import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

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
