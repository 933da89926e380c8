import { selectBottlesStatus, selectFetchStatus } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';

export const useIsCollectionLoading = () =>
  useAppSelector((state) => selectFetchStatus(state).cellar === 'loading' || selectBottlesStatus(state) === 'loading');
