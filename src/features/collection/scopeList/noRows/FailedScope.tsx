import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { selectScope } from '@/store/collection/cellarSelectors';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { CELLAR_SCOPE_ICONS } from '../../cellarScopeIcons';

const messages = defineMessages({
  title: { defaultMessage: 'Unable to Retrieve Collection', id: '74Hq4Jm6' },
});

export function FailedScope() {
  const { formatMessage } = useIntl();
  const scope = useAppSelector(selectScope);
  const { refetchMyCellar } = useFetchMyCellar();
  return (
    <FailedLoad
      icon={CELLAR_SCOPE_ICONS[scope]}
      onRetry={() => void refetchMyCellar()}
      title={formatMessage(messages.title)}
    />
  );
}
