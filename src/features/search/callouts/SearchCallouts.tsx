import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { selectCellarAndPending } from '@/store/collection/cellarSelectors';
import { selectDismissedActions } from '@/store/preferences/preferencesSlice';
import { DISMISSABLE_ACTION } from '@/store/preferences/preferencesState';
import { selectBarcode } from '@/store/search/searchSelectors';
import { resetSearchFlow } from '@/store/search/searchSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { BarcodeCallout } from '@/widgets/search/callouts/BarcodeCallout';
import { CalloutArea } from '@/widgets/search/callouts/CalloutArea';
import { LabelImageCallout } from '@/widgets/search/callouts/LabelImageCallout';

import { SearchMyCollectionCallout } from './SearchMyCollectionCallout';
import { useSearchLabelMapping } from './useSearchLabelMapping';
import { VintageCallout } from './VintageCallout';

type SearchCalloutsProps = {
  /** The one that was searched for. */
  vintage?: number;
  isMissingVintage?: boolean;
  shouldShowSearchCollectionCallout?: boolean;
};

/** Callouts about the current search, and about searching the collection instead. */
export function SearchCallouts({
  vintage,
  isMissingVintage,
  shouldShowSearchCollectionCallout = false,
}: SearchCalloutsProps) {
  const dispatch = useAppDispatch();
  const { iCapture, ImageUrl, labelSearchString } = useSearchLabelMapping();
  const barcode = useAppSelector(selectBarcode);
  const hasBottles = useAppSelector((state) => selectCellarAndPending(state).length > 0);
  const isDismissed = useAppSelector(selectDismissedActions).includes(DISMISSABLE_ACTION.SEARCH_COLLECTION);

  const hasSearchCallouts = !!iCapture || !!vintage || !!barcode;

  const endFlow = () => dispatch(resetSearchFlow());
  return (
    <>
      {shouldShowSearchCollectionCallout && hasBottles && !isDismissed && (
        <>
          <SearchMyCollectionCallout />
          {/* The callouts have their own spacing. */}
          {!hasSearchCallouts && <CardSeparator />}
        </>
      )}
      {hasSearchCallouts && (
        <CalloutArea>
          {!!iCapture && (
            <LabelImageCallout endFlow={endFlow} imageUri={ImageUrl} labelSearchTerm={labelSearchString} />
          )}
          {!!vintage && <VintageCallout isMissingVintage={isMissingVintage} vintage={vintage} />}
          {!!barcode && <BarcodeCallout barcode={barcode} endFlow={endFlow} />}
        </CalloutArea>
      )}
    </>
  );
}
