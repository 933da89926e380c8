import { BottomSheetHandle, type BottomSheetHandleProps } from '@gorhom/bottom-sheet';

/** Screen readers announce the default handle as a slider, which can't be moved. */
export const SheetHandle = (props: BottomSheetHandleProps) => (
  <BottomSheetHandle
    {...props}
    accessibilityHint={null}
    accessibilityLabel={null}
    accessibilityRole={null}
    accessible={false}
  />
);
