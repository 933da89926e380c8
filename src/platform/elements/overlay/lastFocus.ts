import { sortBy } from 'es-toolkit/array/sortBy';

import type { FocusField } from './types';

/** The router's screens, recognized by their inline style, and the layers above them. */
const CONTAINERS = '[data-overlay], [style*="display: flex"]';
const CONTROLS = 'a, button, input, textarea, [tabindex="0"]';

/** Safari has `checkVisibility` from 17.4 on. */
const isShown = (element: Element): boolean =>
  (element as Partial<Element>).checkVisibility
    ? element.checkVisibility({ visibilityProperty: true })
    : element.getClientRects().length > 0 && getComputedStyle(element).visibility === 'visible';

const findContainer = (element: Element) => element.closest(CONTAINERS);

/** The last focused element of each screen or layer, most recent first. */
let lastFocused: Element[] = [];

const isVisible = (element: Element) => isShown(element) && !element.closest('[aria-hidden="true"], [inert]');

/** Fallback if nothing that had the focus is visible: the autofocus field of a screen that has opened since. */
const getFieldInFront = () => [...document.querySelectorAll('[data-autofocus]')].findLast(isVisible);

/** Restores the focus unless another element has taken it. */
export function returnFocus() {
  if (document.activeElement !== document.body) return;
  const next = lastFocused.find(isVisible) ?? getFieldInFront();
  if (next instanceof HTMLElement) next.focus({ preventScroll: true });
}

export const focusField: FocusField = (field) => {
  if (!field) return;
  field.focus();
  // Still `inert` below a closing sheet, which will return the focus to the first of these.
  if (!field.isFocused()) lastFocused = [field as unknown as Element, ...lastFocused];
};

type Position = { container: Element; rect: DOMRect };

const getGap = (one: DOMRect, other: DOMRect) =>
  Math.hypot(
    Math.max(one.left - other.right, 0, other.left - one.right),
    Math.max(one.top - other.bottom, 0, other.top - one.bottom),
  );

const getShift = (one: DOMRect, other: DOMRect) => Math.hypot(one.x - other.x, one.y - other.y);

function findNearest({ container, rect }: Position) {
  const controls = [...container.querySelectorAll(CONTROLS)].filter(isShown);
  // Adjacent rows have the same gap: prefer the one that has moved up.
  const [nearest] = sortBy(controls, [
    (control) => getGap(control.getBoundingClientRect(), rect),
    (control) => getShift(control.getBoundingClientRect(), rect),
  ]);
  return nearest;
}

/** Many controls disappear when pressed. Passes their focus to what takes their place, or to the nearest control. */
function replaceRemoved() {
  const positions = new WeakMap<Element, Position>();

  const pressed = new ResizeObserver((changes) => {
    const removed = changes.map(({ target }) => target).filter((control) => !control.isConnected);
    for (const control of removed) {
      pressed.unobserve(control);
      // When the whole screen is gone, the focus returns to what opened it.
      const successor = findContainer(control) ? undefined : findNearest(positions.get(control)!);
      lastFocused = lastFocused.map((other) => (other === control && successor ? successor : other));
    }
    if (removed.length) returnFocus();
  });

  const trackPress = ({ detail }: UIEvent) => {
    const control = document.activeElement;
    // `detail` is 0 for presses by keyboard. Touch and mouse don't need the focus.
    if (detail || !control || control === document.body) return;
    positions.set(control, {
      container: findContainer(control) ?? document.body,
      rect: control.getBoundingClientRect(),
    });
    pressed.observe(control);
  };
  for (const type of ['keydown', 'click'] as const) document.addEventListener(type, trackPress, true);
}

/** Call at start-up, so that even the first layer can restore the focus. */
export function trackFocus() {
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof Element)) return;
    const elsewhere = lastFocused.filter(
      (other) => other.isConnected && findContainer(other) !== findContainer(target),
    );
    lastFocused = [target, ...elsewhere];
  });
  replaceRemoved();
}
