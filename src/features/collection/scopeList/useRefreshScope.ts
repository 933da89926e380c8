import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectScope } from '@/store/collection/cellarSelectors';
import {
  fetchCellarThunk,
  fetchConsumedThunk,
  fetchDrinkabilityThunk,
  fetchPendingThunk,
  fetchPurchasedThunk,
} from '@/store/collection/cellarThunks';

const scopeFetches = {
  cellar: fetchCellarThunk,
  pending: fetchPendingThunk,
  consumed: fetchConsumedThunk,
  purchased: fetchPurchasedThunk,
  drinkability: fetchCellarThunk,
};

export function useRefreshScope() {
  const dispatch = useAppDispatch();
  const scope = useAppSelector(selectScope);
  return () => Promise.all([dispatch(fetchDrinkabilityThunk()), dispatch(scopeFetches[scope]())]);
}
