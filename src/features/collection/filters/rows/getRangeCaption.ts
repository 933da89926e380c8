import type { IntlShape } from 'react-intl';

import { internationalizeDate } from '@/localisation/internationalizeDate';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';
import type { FilterRange } from '@/store/collection/model/filters/scopeFilters';

const rangeMessages = defineMessages({
  both: { defaultMessage: '{min} - {max}', id: 'ATES7GSp' },
  min: { defaultMessage: '{min} to any', id: 'b3UGQqrs' },
  max: { defaultMessage: 'any to {max}', id: 'BLfez1jL' },
});

const dateMessages = defineMessages({
  both: { defaultMessage: '{min} - {max}', id: 'ATES7GSp' },
  min: { defaultMessage: 'after {min}', id: 'U1TmT5aI' },
  max: { defaultMessage: 'before {max}', id: 'TyQ80wmx' },
});

type FormatMessage = IntlShape['formatMessage'];

function describe({ min, max }: FilterRange, messages: typeof rangeMessages, formatMessage: FormatMessage) {
  if (min && max) return formatMessage(messages.both, { min, max });
  if (min) return formatMessage(messages.min, { min });
  return max ? formatMessage(messages.max, { max }) : '';
}

export const getRangeHeaderCaption = (range: FilterRange, formatMessage: FormatMessage) =>
  describe(range, rangeMessages, formatMessage);

export function getDateRangeHeaderCaption({ min, max }: FilterRange, formatMessage: FormatMessage, locale?: string) {
  const format = (text?: string) => {
    const day = parseCalendarDay(text);
    return day === undefined ? '' : internationalizeDate(day, {}, locale);
  };
  return describe({ min: format(min), max: format(max) }, dateMessages, formatMessage);
}
