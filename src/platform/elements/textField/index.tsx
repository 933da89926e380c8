import { BottomSheetTextInput, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { TextInput, type TextInputProps } from 'react-native';
import type { Ref } from 'react';

const SheetTextInput = BottomSheetTextInput as unknown as typeof TextInput;

/** In a bottom sheet, uses the input that makes the sheet avoid the keyboard. */
export function TextField(props: TextInputProps & { ref?: Ref<TextInput> }) {
  const isInSheet = useBottomSheetInternal(true) !== null;
  return isInSheet ? <SheetTextInput {...props} /> : <TextInput {...props} />;
}
