import { fetchCurrenciesThunk, fetchLocalesThunk } from '@/features/collection/dropdownSlice';
import type { AppDispatch } from '@/store/store';

/** All at once: the screens that need one of them wait for it alone. */
export function loadMemberLists(dispatch: AppDispatch) {
  void dispatch(fetchCurrenciesThunk());
  void dispatch(fetchLocalesThunk());
}

/** What may have changed elsewhere while the member was away. */
export function refreshMemberLists(_dispatch: AppDispatch) {}
