import { useCallback, useLayoutEffect, useRef, type KeyboardEvent, type Ref } from 'react';
import {
  Pressable,
  StyleSheet,
  type AccessibilityState,
  type PressableProps,
  type View,
  type ViewStyle,
} from 'react-native';

import { MIN_TOUCH_TARGET } from './touchTarget';
import { describeSurface, writeAttribute } from './surface';

/** React Native roles that ARIA lacks or defines differently: its "menu" is the open list. */
const WEB_ROLES: Record<string, string> = { imagebutton: 'group', togglebutton: 'button', menu: 'button' };

function toWebRole(role: string | undefined, canBePressed: boolean, hasLabel: boolean) {
  if (role === 'image') return canBePressed ? 'button' : 'img';
  if (role === 'button' && !canBePressed) return hasLabel ? 'group' : undefined;
  return role && (WEB_ROLES[role] ?? role);
}

/** Keys that press a control, for roles where React Native Web doesn't handle them. */
const PRESS_KEYS: Record<string, string> = {
  link: 'Enter',
  checkbox: ' ',
  option: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
};

/** Some states are allowed for some roles only. A checked or selected button is "pressed". */
function toAriaState(role: string | undefined, { busy, checked, expanded, selected }: AccessibilityState = {}) {
  if (role === 'button') {
    return { 'aria-busy': busy, 'aria-expanded': expanded, 'aria-pressed': checked ?? selected };
  }
  const canBeSelected = role === 'tab' || role === 'option';
  return {
    'aria-busy': busy,
    'aria-checked': checked,
    'aria-expanded': expanded,
    'aria-selected': canBeSelected ? selected : undefined,
  };
}

// Extends the touch target of small controls, as `hitSlop` does on phones.
if (typeof document !== 'undefined') {
  const style = document.createElement('style');
  style.textContent = `
    [data-hit-slop]::before {
      content: ''; height: 100%; left: 50%; min-height: ${MIN_TOUCH_TARGET}px; min-width: ${MIN_TOUCH_TARGET}px;
      position: absolute; top: 50%; transform: translate(-50%, -50%); width: 100%;
    }
    /* The control's content would cover its own outline. */
    [data-hit-slop]:focus-visible::after {
      border-radius: inherit; content: ''; inset: 0; outline: auto; outline-offset: inherit; pointer-events: none; position: absolute; z-index: 1;
    }
  `;
  document.head.append(style);
}

/**
 * React Native Web renders the role "button" as a `button` element, which must not contain another one: cards with a
 * menu would break. So the element stays a plain one and gets its role here.
 */
export function WebPressable({
  ref,
  accessibilityHint,
  accessibilityRole,
  accessibilityState,
  accessibilityValue,
  style,
  ...rest
}: PressableProps & { ref?: Ref<View> }) {
  const isSurface = rest.accessible === false;
  const role = toWebRole(accessibilityRole, rest.tabIndex !== -1 || !!rest.disabled, !!rest.accessibilityLabel);
  // ARIA allows a value only on sliders and the like, so it goes into the label.
  const label =
    rest.accessibilityLabel && [rest.accessibilityLabel, accessibilityValue?.text].filter(Boolean).join(', ');
  const element = useRef<HTMLElement>(null);

  const setElement = useCallback(
    (view: View | null) => {
      element.current = view as unknown as HTMLElement | null;
      if (typeof ref === 'function') return ref(view);
      if (ref) ref.current = view;
    },
    [ref],
  );

  useLayoutEffect(() => {
    const control = element.current;
    if (!control) return;
    if (!isSurface) {
      writeAttribute(control, 'role', role);
      writeAttribute(control, 'aria-description', accessibilityHint);
    } else if (rest.disabled) {
      // A card without an action: as a disabled button it would disable every control within it.
      control.removeAttribute('role');
      control.removeAttribute('aria-disabled');
    } else {
      describeSurface(control, role ?? 'button');
    }
  });

  const pressByKey = (event: KeyboardEvent) => {
    if (event.key !== PRESS_KEYS[role ?? ''] || event.target !== element.current) return;
    event.preventDefault();
    element.current?.click();
  };

  return (
    <Pressable
      {...rest}
      accessibilityLabel={label}
      {...toAriaState(role, accessibilityState)}
      {...(accessibilityRole === 'menu' && { 'aria-haspopup': 'menu' })}
      {...(!isSurface && { dataSet: { hitSlop: '' } })}
      {...{ onKeyDown: pressByKey }}
      ref={setElement}
      style={(state) => [styles.control, typeof style === 'function' ? style(state) : style]}
    />
  );
}

const styles = StyleSheet.create({
  control: {
    // Inside the box: the next row of a list would cover it.
    outlineOffset: -2,
    // Web only, so the types lack it.
    ...({ userSelect: 'none' } as ViewStyle),
  },
});
