import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { DeadEnd } from '../DeadEnd';

const messages = defineMessages({
  refused: { id: 'W/5hwrn0', defaultMessage: 'Something went wrong. Please try again.' },
});

export function RefusedRoute() {
  const { formatMessage } = useIntl();
  return <DeadEnd message={formatMessage(messages.refused)} />;
}
