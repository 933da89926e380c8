import { useIntl } from 'react-intl';

import type { RangeParams } from '@/store/collection/model/filters/filterConfig';
import type { RangeFilterKey } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { filterLabelMessages } from '../filterMessages';
import { useCellarFilter } from '../useCellarFilter';
import { Range } from './Range';

const YEAR = '[1-2][0-9]{3}';
const YEAR_PLACEHOLDER = 'YYYY';

const NO_PARAMS: RangeParams = {};

const toNumber = (value: string | number = '') =>
  value === '' || Number.isNaN(Number(value)) ? undefined : Number(value);

type FilterBlockRangeProps = { scope: CollectionScope; filterKey: RangeFilterKey; childParams?: RangeParams };

/** A range of years, unless `childParams` describe other numbers. */
export function FilterBlockRange({ scope, filterKey, childParams = NO_PARAMS }: FilterBlockRangeProps) {
  const { formatMessage } = useIntl();
  const { filterValue, defaultValue, dispatchUpdate } = useCellarFilter(filterKey, scope, true);
  const { minLabelKey, maxLabelKey = 'endYear', regex = YEAR, leftIcon } = childParams;

  const min = toNumber(filterValue?.min);
  const max = toNumber(filterValue?.max);

  const change = (newMin?: number, newMax?: number) => {
    if (newMin !== min || newMax !== max) dispatchUpdate({ min: String(newMin ?? ''), max: String(newMax ?? '') });
  };

  return (
    <Range
      leftIcon={leftIcon}
      maxLabel={formatMessage(filterLabelMessages[maxLabelKey])}
      maxValue={max ?? toNumber(defaultValue.max)}
      minLabel={formatMessage(filterLabelMessages[minLabelKey ?? 'startYear'])}
      minValue={min ?? toNumber(defaultValue.min)}
      onChange={change}
      placeholder={minLabelKey ? '' : YEAR_PLACEHOLDER}
      validation={new RegExp(regex)}
    />
  );
}
