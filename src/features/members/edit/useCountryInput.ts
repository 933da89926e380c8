import { useEffect } from 'react';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { ACTIONS, ENTITY } from '@/constants/analytics';
import { fetchCountriesThunk, selectCountries } from '@/store/collection/dropdownSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

export function useCountryInput(screenName: string, category: string) {
  const dispatch = useAppDispatch();
  const countries = useAppSelector(selectCountries);
  const options = countries.map(({ Country }) => ({ label: Country, value: Country }));

  // Depends on `isEmpty`, not on the list: an empty response would cause endless requests.
  const isEmpty = !countries.length;
  useEffect(() => {
    if (isEmpty) void dispatch(fetchCountriesThunk());
  }, [dispatch, isEmpty]);

  const analyticsMeta: AnalyticsMeta = {
    category,
    action: ACTIONS.PRESS,
    label: 'Countries',
    entity: ENTITY.DROPDOWN_SHEET,
    component_name: 'countries dropdown',
    screen_name: screenName,
  };
  return { options, countries, analyticsMeta };
}
