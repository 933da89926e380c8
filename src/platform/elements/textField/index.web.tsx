import { useCallback, type Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

/** What follows a touch in the sheet kit, which would drag the sheet. */
const TOUCHES = ['pointerdown', 'touchmove'];

/** A text that is longer than its field scrolls under the finger, and a mouse selects in it. */
function keepTouch(event: Event) {
  const { scrollHeight, clientHeight } = event.currentTarget as HTMLElement;
  const isMouse = 'pointerType' in event && event.pointerType === 'mouse';
  if (isMouse || scrollHeight > clientHeight) event.stopPropagation();
}

/** A browser makes room for its keyboard by itself; the sheet kit's own input breaks there when it is left. */
export function TextField({ ref, ...rest }: TextInputProps & { ref?: Ref<TextInput> }) {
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
  return <TextInput {...rest} ref={setField} />;
}
