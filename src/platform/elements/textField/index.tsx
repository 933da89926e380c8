import { BottomSheetTextInput, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { TextInput, type TextInputProps } from 'react-native';
import type { Ref } from 'react';

const SheetTextInput = BottomSheetTextInput as unknown as typeof TextInput;

/** The system's own input. In a sheet it also tells the sheet to make room for the keyboard. */
export function TextField(props: TextInputProps & { ref?: Ref<TextInput> }) {
  const isInSheet = useBottomSheetInternal(true) !== null;
  return isInSheet ? <SheetTextInput {...props} /> : <TextInput {...props} />;
}
