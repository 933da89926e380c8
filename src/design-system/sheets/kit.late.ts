export {
  BottomSheetBackdrop,
  BottomSheetHandle,
  BottomSheetScrollView,
  default as BottomSheet,
} from '@gorhom/bottom-sheet';
