import { useIntl } from 'react-intl';

import { DeadEnd } from '@/navigation/DeadEnd';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ gone: { defaultMessage: 'This member could not be found.', id: 'CK4WirJR' } });

export function UserNotFound() {
  const { formatMessage } = useIntl();
  return <DeadEnd message={formatMessage(messages.gone)} />;
}
