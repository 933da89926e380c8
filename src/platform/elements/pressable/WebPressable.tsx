import { useCallback, useLayoutEffect, useRef, type KeyboardEvent, type Ref } from 'react';
import {
  Pressable,
  StyleSheet,
  type AccessibilityState,
  type PressableProps,
  type View,
  type ViewStyle,
} from 'react-native';

import { SMALLEST_TARGET } from './room';
import { describeSurface, writeAttribute } from './surface';

/** Roles of the phone that browsers don't know, or take for something else: to them a menu is the list that opens. */
const WEB_ROLES: Record<string, string> = { imagebutton: 'group', togglebutton: 'button', menu: 'button' };

function toWebRole(role: string | undefined, canBePressed: boolean, hasLabel: boolean) {
  if (role === 'image') return canBePressed ? 'button' : 'img';
  if (role === 'button' && !canBePressed) return hasLabel ? 'group' : undefined;
  return role && (WEB_ROLES[role] ?? role);
}

/** The key by which a browser's member expects to press a control, where React Native Web doesn't listen for it. */
const PRESS_KEYS: Record<string, string> = {
  link: 'Enter',
  checkbox: ' ',
  option: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
};

/** States that only some roles may have. A button that is ticked or chosen is a pressed one. */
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

// What is drawn small can still be hit: a finger's room around it belongs to it.
if (typeof document !== 'undefined') {
  const style = document.createElement('style');
  style.textContent = `
    [data-room]::before {
      content: ''; height: 100%; left: 50%; min-height: ${SMALLEST_TARGET}px; min-width: ${SMALLEST_TARGET}px;
      position: absolute; top: 50%; transform: translate(-50%, -50%); width: 100%;
    }
    /* What the control holds would cover its own frame. */
    [data-room]:focus-visible::after {
      border-radius: inherit; content: ''; inset: 0; outline: auto; outline-offset: inherit; pointer-events: none; position: absolute; z-index: 1;
    }
  `;
  document.head.append(style);
}

/**
 * React Native Web draws the role "button" as a button element, in which no other button may stand: cards with a menu
 * would break. So the element stays a plain one and gets its role here.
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
  // In browsers only sliders and the like have a value.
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
      {...(!isSurface && { dataSet: { room: '' } })}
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
