import { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';

import { useIsFirstPressOver } from '@/design-system/sheets/useIsFirstPressOver';

/** Closes the sheet when pressed. */
export function CustomBottomSheetBackdrop(props: BottomSheetBackdropProps) {
  const closes = useIsFirstPressOver();
  return (
    <BottomSheetBackdrop
      {...props}
      accessibilityHint="Tap to close the Bottom Sheet"
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      pressBehavior={closes ? 'close' : 0}
    />
  );
}
