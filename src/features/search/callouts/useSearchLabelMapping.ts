import { getLabelImageSearchString } from '@/store/search/model/labelText';
import { selectByiCapture, selectiCapture } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';

/** The label photo that all wines are searched for; only `iCapture` tells whether there is one. */
export function useSearchLabelMapping() {
  const iCapture = useAppSelector(selectiCapture);
  const capture = useAppSelector((state) => selectByiCapture(state, iCapture));
  return {
    iCapture,
    labelSearchString: getLabelImageSearchString(capture?.SelectedResult),
    ImageUrl: capture?.ImageUrl,
    /** Present when it is known which wine the photo shows. */
    iMap: capture?.iMap,
  };
}
