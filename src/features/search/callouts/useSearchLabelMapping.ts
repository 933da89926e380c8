import { getLabelImageSearchString } from '@/store/search/model/labelText';
import { selectByiCapture, selectiCapture } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';

/** The label photo of the current search. There is one only if `iCapture` is set. */
export function useSearchLabelMapping() {
  const iCapture = useAppSelector(selectiCapture);
  const capture = useAppSelector((state) => selectByiCapture(state, iCapture));
  return {
    iCapture,
    labelSearchString: getLabelImageSearchString(capture?.SelectedResult),
    ImageUrl: capture?.ImageUrl,
    /** Set if the wine on the photo has been identified. */
    iMap: capture?.iMap,
  };
}
