import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  bottlesOfWines: {
    defaultMessage:
      '{numberOfBottles, number} {numberOfBottles, plural, one {bottle} other {bottles}} of {numberOfWines, number} {numberOfWines, plural, one {wine} other {wines}}',
    id: 'VSvLtptt',
  },
});

type Counts = { numberOfBottles?: number; numberOfWines?: number };

/** "3 bottles of 2 wines", or empty if either is 0 or unknown. */
export function useBottlesOfWinesText(counts: Counts): string {
  const { formatMessage } = useIntl();
  return counts.numberOfBottles && counts.numberOfWines ? formatMessage(messages.bottlesOfWines, counts) : '';
}
