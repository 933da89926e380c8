import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { TextInput } from 'react-native';

/** The system's own input, which also tells the sheet around it to make room for the keyboard. */
export const SheetTextInput = BottomSheetTextInput as unknown as typeof TextInput;
