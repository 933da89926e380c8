import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Notification Settings', id: '/K9KXOYY' },
});

type SettingsPlaceholderProps = { hasFailed: boolean; retry: () => void };

export function SettingsPlaceholder({ hasFailed, retry }: SettingsPlaceholderProps) {
  const { formatMessage } = useIntl();
  return hasFailed ? <FailedLoad onRetry={retry} title={formatMessage(messages.failed)} /> : <LoadingSpinner />;
}
