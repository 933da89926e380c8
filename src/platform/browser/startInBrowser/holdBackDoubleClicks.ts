const CONTROL = 'a, button, input, textarea, [tabindex="0"]';

/**
 * The second of two quick presses never reaches what the first one has opened or brought there. On phones the next screen
 * moves in first.
 */
export function holdBackDoubleClicks() {
  let pressedFirst: Element | undefined;
  const check = (event: MouseEvent) => {
    // What lies in a control may be drawn anew by the first press.
    const target = event.target as Element;
    const pressed = target.closest(CONTROL) ?? target;
    // Browsers count the clicks that follow each other quickly at one place.
    if (event.detail < 2) pressedFirst = pressed;
    else if (pressed !== pressedFirst) {
      event.stopImmediatePropagation();
      event.preventDefault();
    }
  };
  // Before any control gets it.
  window.addEventListener('click', check, true);
}
