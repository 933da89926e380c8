import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { CELLAR_SCOPE_ICONS } from '@/widgets/wine/identity/cellarScopeIcons';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { selectScope } from '@/store/collection/cellarSelectors';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';

const messages = defineMessages({
  title: { defaultMessage: 'Unable to load your collection', id: 'b59DhbGy' },
  message: { defaultMessage: 'Check your connection and try again.', id: 'xUnZ3uBJ' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
});

/** Stands where nobody knows yet whether the member has bottles. */
export function FailedScope() {
  const { formatMessage } = useIntl();
  const scope = useAppSelector(selectScope);
  const { refetchMyCellar } = useFetchMyCellar();
  return (
    <EmptyScreen
      buttons={<EmptyScreenButton label={formatMessage(messages.retry)} onPress={() => void refetchMyCellar()} />}
      icon={CELLAR_SCOPE_ICONS[scope]}
      message={formatMessage(messages.message)}
      title={formatMessage(messages.title)}
    />
  );
}
