import { BarcodeCallout } from '@/widgets/search/callouts/BarcodeCallout';
import { CalloutArea } from '@/widgets/search/callouts/CalloutArea';
import { LabelImageCallout } from '@/widgets/search/callouts/LabelImageCallout';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectBarcodeSearchResult, selectLabelSearchResult } from '@/store/collection/cellarSelectors';
import { resetBarcodeSearch, resetLabelSearchResult } from '@/store/collection/cellarSlice';

/** What the camera found in the collection. */
export function CollectionListCallouts() {
  const dispatch = useAppDispatch();
  const labelResult = useAppSelector(selectLabelSearchResult);
  const barcodeResult = useAppSelector(selectBarcodeSearchResult);
  if (!labelResult?.captureUrl && !barcodeResult) return null;
  return (
    <CalloutArea>
      {!!labelResult?.captureUrl && (
        <LabelImageCallout
          endFlow={() => dispatch(resetLabelSearchResult())}
          imageUri={labelResult.captureUrl}
          labelSearchTerm={labelResult.summary?.searchTerm}
        />
      )}
      {barcodeResult && (
        <BarcodeCallout barcode={barcodeResult.Summary.searchTerm} endFlow={() => dispatch(resetBarcodeSearch())} />
      )}
    </CalloutArea>
  );
}
