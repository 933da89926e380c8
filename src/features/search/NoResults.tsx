import { selectBarcode, selectSearchMethod } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { NoWinesFound } from '@/widgets/search/NoWinesFound';

import { SearchCallouts } from './callouts/SearchCallouts';
import { useSearchLabelMapping } from './callouts/useSearchLabelMapping';

/** Empty state of the Search tab. */
export function NoResults({ query }: { query?: string }) {
  const barcode = useAppSelector(selectBarcode);
  const method = useAppSelector(selectSearchMethod);
  const { iCapture } = useSearchLabelMapping();
  return (
    <NoWinesFound barcode={barcode} iCapture={iCapture} method={method} query={query}>
      <SearchCallouts />
    </NoWinesFound>
  );
}
