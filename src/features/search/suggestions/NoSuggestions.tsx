import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'Suggestions could not be loaded', id: 'I/5rdSIB' },
  message: { defaultMessage: 'You can search for what you typed all the same.', id: '3Q7EQc1P' },
  search: { defaultMessage: 'Search', id: 'xmcVZ0BU' },
});

/** Stands in for suggestions that nobody answered. */
export function NoSuggestions({ onSearch }: { onSearch: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.search)} onPress={onSearch} />}
      icon="Wine"
      message={formatMessage(messages.message)}
      title={formatMessage(messages.title)}
    />
  );
}
