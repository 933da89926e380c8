import { useAppSelector } from '@/store/store';
import { selectOrderBy, selectScope, selectSortDirections } from '@/store/collection/cellarSelectors';

export function useScopeSort() {
  const scope = useAppSelector(selectScope);
  const sortKey = useAppSelector(selectOrderBy)[scope];
  const direction = useAppSelector(selectSortDirections)[scope];
  return { scope, sortKey, direction };
}
