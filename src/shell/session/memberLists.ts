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
import type { AppDispatch } from '@/store/store';

/** What may have changed elsewhere while the member was away. All at once: each screen waits for its list alone. */
export function refreshMemberLists(dispatch: AppDispatch) {
  void dispatch(fetchBottlesThunk());
  void dispatch(fetchDrinkabilityThunk());
  void dispatch(fetchBinsThunk());
  void dispatch(fetchBottleLocationsThunk());
  void dispatch(fetchStoresThunk());
}

/** After a sign-in, and as the app starts. */
export function loadMemberLists(dispatch: AppDispatch) {
  refreshMemberLists(dispatch);
  void dispatch(fetchBottleConsumptionTypesThunk());
  void dispatch(fetchCurrenciesThunk());
  void dispatch(fetchLocalesThunk());
  void dispatch(fetchCountriesThunk());
  void dispatch(fetchInsightsQuestionsThunk());
}
