import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' } });

export type FailedSearchProps = {
  /** A glyph of the icon font. */
  icon?: string;
  title: string;
  message: string;
  onRetry: () => void;
};

/** Stands in for results that didn't come. */
export function FailedSearch({ icon = 'Chat', title, message, onRetry }: FailedSearchProps) {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.retry)} onPress={onRetry} />}
      icon={icon}
      iconColor={colors.gray[900]}
      message={message}
      title={title}
    />
  );
}
