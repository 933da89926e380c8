import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { Loading } from '@/design-system/scaffolding/Loading';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Notification Settings', id: '/K9KXOYY' },
});

type SettingsToComeProps = { hasFailed: boolean; retry: () => void };

export function SettingsToCome({ hasFailed, retry }: SettingsToComeProps) {
  const { formatMessage } = useIntl();
  return hasFailed ? <FailedLoad onRetry={retry} title={formatMessage(messages.failed)} /> : <Loading />;
}
