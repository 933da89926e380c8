import { useCallback, type Ref } from 'react';
import { TextInput, type FocusEvent, type TextInputProps } from 'react-native';

/** Events by which `@gorhom/bottom-sheet` would drag the sheet. */
const TOUCHES = ['pointerdown', 'touchmove'];

/** Lets members scroll a long text by touch, and select text with the mouse, without dragging the sheet. */
function keepTouch(event: Event) {
  const { scrollHeight, clientHeight } = event.currentTarget as HTMLElement;
  const isMouse = 'pointerType' in event && event.pointerType === 'mouse';
  if (isMouse || scrollHeight > clientHeight) event.stopPropagation();
}

/** Browsers keep the focused field above their keyboard, and `BottomSheetTextInput` throws there on blur. */
export function TextField({ ref, onFocus, selectTextOnFocus, ...rest }: TextInputProps & { ref?: Ref<TextInput> }) {
  const setField = useCallback(
    (field: TextInput | null) => {
      if (field) {
        const element = field as unknown as HTMLElement;
        for (const type of TOUCHES) element.addEventListener(type, keepTouch, { passive: true });
      }
      if (typeof ref === 'function') return ref(field);
      if (ref) ref.current = field;
    },
    [ref],
  );
  const handleFocus = (event: FocusEvent) => {
    onFocus?.(event);
    if (!selectTextOnFocus) return;
    const field = event.target as unknown as HTMLInputElement;
    const select = () => {
      clearTimeout(timer);
      field.removeEventListener('keydown', select);
      // A field that has lost the focus would take it back.
      if (document.activeElement === field) field.select();
    };
    // In a timer, because a click places the caret after the focus. A busy browser handles the first key before timers.
    const timer = setTimeout(select);
    field.addEventListener('keydown', select);
  };
  return <TextInput {...rest} onFocus={handleFocus} ref={setField} />;
}
