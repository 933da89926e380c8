import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'Suggestions could not be loaded', id: 'I/5rdSIB' },
  message: { defaultMessage: 'You can still search for what you typed.', id: 'pA8HGsnq' },
  search: { defaultMessage: 'Search', id: 'xmcVZ0BU' },
});

/** Shown when the suggestions have failed to load. */
export function NoSuggestions({ onSearch }: { onSearch: () => void }) {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.search)} onPress={onSearch} />}
      icon="Wine"
      iconColor={colors.gray[900]}
      message={formatMessage(messages.message)}
      title={formatMessage(messages.title)}
    />
  );
}
