import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import { defineMessages } from '@/utils/defineMessages';

import { getDropDownMeta } from './getDropDownMeta';

const messages = defineMessages({
  inMyCellar: { defaultMessage: 'In My Cellar', id: '+4ISIg6C' },
  pending: { defaultMessage: 'Pending Delivery', id: 'a7QckxXE' },
  consumed: { defaultMessage: 'Consumed', id: 'hXTHFlcq' },
});

const analyticsMeta = getDropDownMeta({ label: 'Status', component_name: 'bottle status dropdown' });

export function useBottleStatusInput() {
  const { formatMessage } = useIntl();
  const options: { label: string; value: BottleState }[] = [
    { label: formatMessage(messages.inMyCellar), value: BottleState.IN_MY_CELLAR },
    { label: formatMessage(messages.pending), value: BottleState.PENDING },
    { label: formatMessage(messages.consumed), value: BottleState.CONSUMED },
  ];
  return { options, analyticsMeta };
}
