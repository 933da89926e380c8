import { useIntl } from 'react-intl';

import type { Wine } from '@/store/wines/model/mapWineResponse';
import { readNumber } from '@/utils/answers/readValue';
import { defineMessages } from '@/utils/defineMessages';

import { getPercentages } from './getPercentages';

const messages = defineMessages({
  inCellars: { defaultMessage: 'In Cellars', id: 'Cwk7THOR' },
  pending: { defaultMessage: 'Pending Delivery', id: 'a7QckxXE' },
  consumed: { defaultMessage: 'Consumed', id: 'hXTHFlcq' },
});

const readCount = (count: unknown) => Math.max(0, readNumber(count) ?? 0);

/** What became of the bottles of a wine that all members have recorded. */
export function useCommunityHoldingsCard({ wine }: { wine?: Pick<Wine, 'CommunityHoldings'> }) {
  const { formatMessage } = useIntl();
  const { InCellars, Pending, Consumed } = wine?.CommunityHoldings ?? {};
  const counts = [readCount(InCellars), readCount(Pending), readCount(Consumed)] as const;
  const [inCellars, pending, consumed] = getPercentages(...counts);
  return [
    { label: formatMessage(messages.inCellars), value: counts[0], percentage: inCellars, icon: 'WineBin' },
    { label: formatMessage(messages.pending), value: counts[1], percentage: pending, icon: 'CalendarCheck' },
    { label: formatMessage(messages.consumed), value: counts[2], percentage: consumed, icon: 'CheckCircle' },
  ];
}
