import { useBottomSheet } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Whether the sheet around has reached its height. Until then it holds its scroll views at their top. */
export function useIsSheetOpen() {
  const { animatedIndex } = useBottomSheet();
  const [isOpen, setIsOpen] = useState(false);
  useAnimatedReaction(
    () => animatedIndex.get() >= 0,
    (isNowOpen, wasOpen) => {
      if (isNowOpen !== wasOpen) scheduleOnRN(setIsOpen, isNowOpen);
    },
  );
  return isOpen;
}
