import type { Action, ThunkAction } from '@reduxjs/toolkit';

import { fetchInsightsQuestionsThunk } from '@/store/assistant/assistantThunks';
import { fetchBottlesThunk, fetchDrinkabilityThunk } from '@/store/collection/cellarThunks';
import {
  fetchBinsThunk,
  fetchBottleConsumptionTypesThunk,
  fetchBottleLocationsThunk,
  fetchCountriesThunk,
  fetchCurrenciesThunk,
  fetchLocalesThunk,
  fetchStoresThunk,
} from '@/store/collection/dropdownSlice';
import type { AppDispatch, RootState } from '@/store/store';

export type FetchOfList = { typePrefix: string } & (() => ThunkAction<unknown, RootState, unknown, Action>);

/** What may change elsewhere while the member is away. */
const changingLists: FetchOfList[] = [
  fetchBottlesThunk,
  fetchDrinkabilityThunk,
  fetchBinsThunk,
  fetchBottleLocationsThunk,
  fetchStoresThunk,
];

export const memberLists: FetchOfList[] = [
  ...changingLists,
  fetchBottleConsumptionTypesThunk,
  fetchCurrenciesThunk,
  fetchLocalesThunk,
  fetchCountriesThunk,
  fetchInsightsQuestionsThunk,
];

// All at once: each screen waits for its list alone.

export function refreshMemberLists(dispatch: AppDispatch) {
  for (const fetchList of changingLists) void dispatch(fetchList());
}

/** After a sign-in, and as the app starts. */
export function loadMemberLists(dispatch: AppDispatch) {
  for (const fetchList of memberLists) void dispatch(fetchList());
}
