import { useIntl } from 'react-intl';

import type { Wine } from '@/api/records/wine';
import { defineMessages } from '@/utils/defineMessages';

import { getPercentages } from './getPercentages';

const messages = defineMessages({
  inCellars: { defaultMessage: 'In Cellars', id: 'Cwk7THOR' },
  pending: { defaultMessage: 'Pending Delivery', id: 'a7QckxXE' },
  consumed: { defaultMessage: 'Consumed', id: 'hXTHFlcq' },
});

export function useCommunityHoldingsCard({ wine }: { wine?: Pick<Wine, 'CommunityHoldings'> }) {
  const { formatMessage } = useIntl();
  const { InCellars = 0, Pending = 0, Consumed = 0 } = wine?.CommunityHoldings ?? {};
  const counts = [Math.max(0, InCellars), Math.max(0, Pending), Math.max(0, Consumed)] as const;
  const [inCellars, pending, consumed] = getPercentages(...counts);
  return [
    { label: formatMessage(messages.inCellars), value: counts[0], percentage: inCellars, icon: 'WineBin' },
    { label: formatMessage(messages.pending), value: counts[1], percentage: pending, icon: 'CalendarCheck' },
    { label: formatMessage(messages.consumed), value: counts[2], percentage: consumed, icon: 'CheckCircle' },
  ];
}
