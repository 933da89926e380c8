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

/** Lists that may change elsewhere while the app is in the background. */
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

// In parallel: each screen waits for its own list only.

export function refreshMemberLists(dispatch: AppDispatch) {
  for (const fetchList of changingLists) void dispatch(fetchList());
}

/** Runs once per session, after the profile has loaded. */
export function loadMemberLists(dispatch: AppDispatch) {
  for (const fetchList of memberLists) void dispatch(fetchList());
}
