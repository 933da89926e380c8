import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'No Results', id: 'k8bltk3T' },
  message: {
    defaultMessage: 'Try again by updating your search above using different or fewer keywords.',
    id: 'WbHomJgc',
  },
});

export function NoResultsSocialScreen() {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  return (
    <EmptyScreen
      icon="UsersThree"
      iconColor={colors.gray[900]}
      isSearchResult
      message={formatMessage(messages.message)}
      title={formatMessage(messages.title)}
    />
  );
}
