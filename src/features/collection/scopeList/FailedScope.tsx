import { useIntl } from 'react-intl';

import { FailedScreen } from '@/design-system/callouts/FailedScreen';
import { CELLAR_SCOPE_ICONS } from '@/features/wine/identity/cellarScopeIcons';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { selectScope } from '../cellarSelectors';
import { useFetchMyCellar } from '../useFetchMyCellar';

const messages = defineMessages({
  title: { defaultMessage: 'Unable to load your collection', id: 'b59DhbGy' },
});

/** Stands where nobody knows yet whether the member has bottles. */
export function FailedScope() {
  const { formatMessage } = useIntl();
  const scope = useAppSelector(selectScope);
  const { refetchMyCellar } = useFetchMyCellar();
  return (
    <FailedScreen
      icon={CELLAR_SCOPE_ICONS[scope]}
      onRetry={() => void refetchMyCellar()}
      title={formatMessage(messages.title)}
    />
  );
}
