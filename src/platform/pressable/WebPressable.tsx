import { useCallback, useLayoutEffect, useRef, type KeyboardEvent, type Ref } from 'react';
import {
  Pressable,
  StyleSheet,
  type AccessibilityState,
  type PressableProps,
  type View,
  type ViewStyle,
} from 'react-native';

/** Roles of the phone that browsers don't know. */
const WEB_ROLES: Record<string, string> = { imagebutton: 'group', togglebutton: 'button', image: 'img' };

/** The key by which a browser's member expects to press a control, where React Native Web doesn't listen for it. */
const PRESS_KEYS: Record<string, string> = {
  link: 'Enter',
  checkbox: ' ',
  option: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
};

const toAriaState = (role: string | undefined, state: AccessibilityState = {}) => ({
  'aria-busy': state.busy,
  'aria-checked': state.checked,
  'aria-expanded': state.expanded,
  [role === 'button' ? 'aria-pressed' : 'aria-selected']: state.selected,
});

/**
 * React Native Web draws the role "button" as a button element, in which no other button may stand: cards with a menu
 * would break. So the element stays a plain one and gets its role here.
 */
export function WebPressable({
  ref,
  accessibilityRole,
  accessibilityState,
  style,
  ...rest
}: PressableProps & { ref?: Ref<View> }) {
  // A card without an action: as a disabled button it would disable every control within it.
  const isBox = rest.disabled && rest.accessible === false;
  const role = isBox ? undefined : accessibilityRole && (WEB_ROLES[accessibilityRole] ?? accessibilityRole);
  const element = useRef<HTMLElement>(null);

  const setElement = useCallback(
    (view: View | null) => {
      element.current = view as unknown as HTMLElement | null;
      if (role) element.current?.setAttribute('role', role);
      if (typeof ref === 'function') return ref(view);
      if (ref) ref.current = view;
    },
    [ref, role],
  );

  useLayoutEffect(() => {
    if (!isBox) return;
    element.current?.removeAttribute('role');
    element.current?.removeAttribute('aria-disabled');
  });

  const pressByKey = (event: KeyboardEvent) => {
    if (event.key !== PRESS_KEYS[role ?? ''] || event.target !== element.current) return;
    event.preventDefault();
    element.current?.click();
  };

  return (
    <Pressable
      {...rest}
      {...toAriaState(role, accessibilityState)}
      {...{ onKeyDown: pressByKey }}
      ref={setElement}
      style={(state) => [styles.control, typeof style === 'function' ? style(state) : style]}
    />
  );
}

const styles = StyleSheet.create({
  control: {
    // Inside, since the rows of a list cover whatever reaches out of the one before.
    outlineOffset: -2,
    // Known to browsers only, so the types miss it.
    ...({ userSelect: 'none' } as ViewStyle),
  },
});
