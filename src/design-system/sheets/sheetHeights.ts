import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SELECTABLE_LIST_ITEM_HEIGHT } from '../lists/SelectableListItem';

/** Maximum share of the usable height for a sheet that fits its content. */
const MAX_SHARE = 0.85;

const FOOTER_HEIGHT = 80;

/** Extra height at twice the text size, at which the labels of a footer wrap onto a second line on phones. */
const SECOND_LINE = 60;

/** Of the current window: a tablet may have been rotated since app start. */
const useMaxHeight = () => useWindowDimensions().height - useSafeAreaInsets().top;

export function useDynamicSnapPoint() {
  const maxHeight = Math.floor(MAX_SHARE * useMaxHeight());

  const getDynamicSnapPoint = ({ itemHeight = SELECTABLE_LIST_ITEM_HEIGHT, arrayLength = 0 } = {}) =>
    itemHeight * arrayLength > maxHeight
      ? { snapPoints: [maxHeight] }
      : { enableDynamicSizing: true, enablePanDownToClose: true, maxDynamicContentSize: maxHeight, snapPoints: [] };

  return { getDynamicSnapPoint };
}

/** Approximate height of the list in a tall sheet, below the handle and title. */
export const useListHeight = () => 0.8 * useMaxHeight() - 100;

/** Includes half of the bottom inset, below the buttons. */
export const useFooterMinHeight = () => FOOTER_HEIGHT + useSafeAreaInsets().bottom / 2;

/** Bottom padding for lists, whose end the footer would cover. */
export function useGetBottomSheetFooterHeight() {
  const { fontScale } = useWindowDimensions();
  return useFooterMinHeight() + SECOND_LINE * Math.max(0, fontScale - 1);
}
