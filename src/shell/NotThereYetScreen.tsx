import { useIntl } from 'react-intl';

import { DeadEnd } from '@/navigation/DeadEnd';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  notThereYet: { defaultMessage: "This page isn't there yet. It comes with one of the next versions.", id: 'B1NUabft' },
});

/** Stands in for every screen that has yet to be built. */
export function NotThereYetScreen() {
  const { formatMessage } = useIntl();
  return <DeadEnd message={formatMessage(messages.notThereYet)} />;
}
