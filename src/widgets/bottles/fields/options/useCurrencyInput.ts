import { useEffect } from 'react';

import { ROUTES } from '@/constants/routes';
import { fetchCurrenciesThunk, selectCurrencies } from '@/store/collection/dropdownSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { getDropDownMeta } from './getDropDownMeta';

const analyticsMeta = getDropDownMeta({
  label: 'Currency',
  component_name: 'currency dropdown',
  screen_name: ROUTES.CONSUME_BOTTLES,
});

export function useCurrencyInput() {
  const dispatch = useAppDispatch();
  const currencies = useAppSelector(selectCurrencies);
  const options = currencies.map(({ CurrencyCode, CurrencyName }) => ({ label: CurrencyName, value: CurrencyCode }));

  // Doesn't depend on the list itself: an empty response would cause endless refetches.
  const isEmpty = !currencies.length;
  useEffect(() => {
    if (isEmpty) void dispatch(fetchCurrenciesThunk());
  }, [dispatch, isEmpty]);

  return { options, currencies, analyticsMeta };
}
