import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SELECTABLE_LIST_ITEM_HEIGHT } from '../lists/SelectableListItem';

/** How much of the usable height a sheet takes that is as high as its content. */
const MAX_SHARE = 0.85;

const FOOTER_HEIGHT = 80;

/** At twice their size, the labels of a footer need two lines on a phone. */
const SECOND_LINE = 60;

/** Of the window as it is now: a tablet may have been turned since the start. */
const useMaxHeight = () => useWindowDimensions().height - useSafeAreaInsets().top;

export function useDynamicSnapPoint() {
  const maxHeight = Math.floor(MAX_SHARE * useMaxHeight());

  const getDynamicSnapPoint = ({ itemHeight = SELECTABLE_LIST_ITEM_HEIGHT, arrayLength = 0 } = {}) =>
    itemHeight * arrayLength > maxHeight
      ? { snapPoints: [maxHeight] }
      : { enableDynamicSizing: true, enablePanDownToClose: true, maxDynamicContentSize: maxHeight, snapPoints: [] };

  return { getDynamicSnapPoint };
}

/** What even a tall sheet has left for its list, below its handle and title. */
export const useListHeight = () => 0.8 * useMaxHeight() - 100;

/** Below its buttons a footer leaves half of what the edge of the screen takes. */
export const useFooterMinHeight = () => FOOTER_HEIGHT + useSafeAreaInsets().bottom / 2;

/** What a list leaves free at its end. */
export function useGetBottomSheetFooterHeight() {
  const { fontScale } = useWindowDimensions();
  return useFooterMinHeight() + SECOND_LINE * Math.max(0, fontScale - 1);
}
