import type { HoldBackSecondPresses } from './types';

const CONTROL = 'a, button, input, textarea, [tabindex="0"]';

export const holdBackSecondPresses: HoldBackSecondPresses = () => {
  let pressedFirst: Element | undefined;
  const check = (event: MouseEvent) => {
    const pressed = event.target as Element;
    // Browsers count the clicks that follow each other quickly at one place.
    if (event.detail < 2) pressedFirst = pressed;
    else if (pressed !== pressedFirst && !pressed.closest(CONTROL)?.contains(pressedFirst ?? null)) {
      event.stopImmediatePropagation();
      event.preventDefault();
    }
  };
  // Before any control gets it.
  window.addEventListener('click', check, true);
};
