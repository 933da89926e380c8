const CONTROL = 'a, button, input, textarea, [tabindex="0"]';

/**
 * Ignores the second click of a double click if it hits another control, which the first click has opened or moved
 * there. Phones have `isStrayTap`.
 */
export function ignoreDoubleClicks() {
  let pressedFirst: Element | undefined;
  const check = (event: MouseEvent) => {
    // The first click may re-render what is inside a control.
    const target = event.target as Element;
    const pressed = target.closest(CONTROL) ?? target;
    // `detail` counts quick clicks at the same place.
    if (event.detail < 2) pressedFirst = pressed;
    else if (pressed !== pressedFirst) {
      event.stopImmediatePropagation();
      event.preventDefault();
    }
  };
  // In the capture phase, before any control gets it.
  window.addEventListener('click', check, true);
}
