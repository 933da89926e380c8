import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useImperativeHandle, useLayoutEffect, useRef, type Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { TextInput as GestureTextInput } from 'react-native-gesture-handler';

type TextFieldProps = TextInputProps & { ref?: Ref<TextInput> };

const SheetTextInput = GestureTextInput as unknown as typeof TextInput;

/**
 * Makes the sheet avoid the keyboard, as `BottomSheetTextInput` does. On blur, that one writes back a stale state: on
 * iPhones, the sheet would miss that the keyboard closes, and stay half empty.
 */
function SheetTextField({ onBlur, onFocus, ...rest }: TextFieldProps) {
  const { animatedKeyboardState } = useBottomSheetInternal();
  return (
    <SheetTextInput
      {...rest}
      onBlur={(event) => {
        const { target } = event.nativeEvent;
        animatedKeyboardState.modify((state) => {
          'worklet';
          return state.target === target ? { ...state, target: undefined } : state;
        });
        onBlur?.(event);
      }}
      onFocus={(event) => {
        const { target } = event.nativeEvent;
        animatedKeyboardState.modify((state) => {
          'worklet';
          return { ...state, target };
        });
        onFocus?.(event);
      }}
    />
  );
}

export function TextField({ ref, ...props }: TextFieldProps) {
  const isInSheet = useBottomSheetInternal(true) !== null;
  const Field = isInSheet ? SheetTextField : TextInput;
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current!, []);

  // React Native doesn't blur a field that it removes. When a sheet closes, Android would pass its focus and the open
  // keyboard on to the first field of the form below.
  useLayoutEffect(() => {
    const { current } = field;
    return () => current?.blur();
  }, []);

  return <Field {...props} ref={field} />;
}
