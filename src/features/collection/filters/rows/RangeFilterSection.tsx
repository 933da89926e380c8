import { useIntl } from 'react-intl';

import { testFilterLinkItem } from '@/constants/testIds';
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { selectFilterStateByFilterKey } from '@/store/collection/cellarSelectors';
import type { FilterType } from '@/store/collection/model/filters/filterConfig';
import type { RangeFilterKey } from '@/store/collection/model/filters/scopeFilters';

import { FilterLinkItem } from './FilterLinkItem';
import { getDateRangeHeaderCaption, getRangeHeaderCaption } from './getRangeCaption';

type RangeFilterSectionProps = {
  filterKey: RangeFilterKey;
  filterType: FilterType;
  label: string;
  onPress: () => void;
};

export function RangeFilterSection({ filterKey, filterType, label, onPress }: RangeFilterSectionProps) {
  const { formatMessage } = useIntl();
  const locale = useAppSelector(selectLocale);
  const range = useAppSelector((state) => selectFilterStateByFilterKey(state, filterKey)) ?? {};
  const caption =
    filterType === 'DateRange'
      ? getDateRangeHeaderCaption(range, formatMessage, locale)
      : getRangeHeaderCaption(range, formatMessage);
  return <FilterLinkItem badgeText={caption} label={label} onPress={onPress} testID={testFilterLinkItem(filterKey)} />;
}
