import { useState } from 'react';
import { useIntl } from 'react-intl';

import { convertDateToStringWithoutTime } from '@/localisation/dates';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { isEmptyFilter } from '@/store/collection/model/filters/activeFilters';
import type { RangeParams } from '@/store/collection/model/filters/filterConfig';
import { stringArrayToStartEnd } from '@/store/collection/model/filters/ranges';
import type { RangeFilterKey } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { filterLabelMessages } from '../filterMessages';
import { useCellarFilter } from '../useCellarFilter';
import { DateRangeInput, type DateRange } from './DateRangeInput';

const messages = defineMessages({ invalidRange: { defaultMessage: 'Please enter a valid range.', id: 'TfFgjbyh' } });

const DAYS: RangeParams = { minLabelKey: 'startDate', maxLabelKey: 'endDate' };

const toDate = (day?: string | number) => (day ? new Date(day) : undefined);

type FilterBlockDateRangeProps = { scope: CollectionScope; filterKey: RangeFilterKey; childParams?: RangeParams };

export function FilterBlockDateRange({ scope, filterKey, childParams = DAYS }: FilterBlockDateRangeProps) {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const { filterValue, filterOptions, defaultValue, dispatchUpdate } = useCellarFilter(filterKey, scope, true);
  const { minLabelKey = 'startDate', maxLabelKey = 'endDate' } = childParams;
  const { min = '', max = '' } = filterValue ?? {};
  // Remounts the pickers after each clearing: otherwise a day that is still being typed would stay.
  const [previous, setPrevious] = useState({ filterValue, clearings: 0 });
  if (previous.filterValue !== filterValue) {
    setPrevious({ filterValue, clearings: previous.clearings + Number(isEmptyFilter(filterValue)) });
  }

  const limits = filterOptions.length > 1 ? stringArrayToStartEnd(filterOptions) : undefined;

  const change = ({ startDate, endDate }: DateRange) => {
    const start = convertDateToStringWithoutTime(startDate);
    const end = convertDateToStringWithoutTime(endDate);
    if (start && end && start > end) {
      sendMessage({ message: formatMessage(messages.invalidRange), position: 'top', type: 'error' });
    } else if (start !== min || end !== max) {
      dispatchUpdate({ min: start, max: end });
    }
  };

  return (
    <DateRangeInput
      key={previous.clearings}
      endDate={toDate(max || defaultValue.max)}
      endLabel={formatMessage(filterLabelMessages[maxLabelKey])}
      endLimit={limits?.max}
      onChange={change}
      startDate={toDate(min || defaultValue.min)}
      startLabel={formatMessage(filterLabelMessages[minLabelKey])}
      startLimit={limits?.min}
    />
  );
}
