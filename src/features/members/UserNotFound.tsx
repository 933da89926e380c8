import { useIntl } from 'react-intl';

import { ErrorScreen } from '@/navigation/ErrorScreen';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ notFound: { defaultMessage: 'This member could not be found.', id: 'CK4WirJR' } });

export function UserNotFound() {
  const { formatMessage } = useIntl();
  return <ErrorScreen message={formatMessage(messages.notFound)} />;
}
