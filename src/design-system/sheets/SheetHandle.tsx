import { BottomSheetHandle, type BottomSheetHandleProps } from '@gorhom/bottom-sheet';

/** The kit's own is read out as a slider that can't be moved. */
export const SheetHandle = (props: BottomSheetHandleProps) => (
  <BottomSheetHandle
    {...props}
    accessibilityHint={null}
    accessibilityLabel={null}
    accessibilityRole={null}
    accessible={false}
  />
);
