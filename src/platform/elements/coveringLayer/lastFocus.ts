import { sortBy } from 'es-toolkit/array/sortBy';

/** The router's screens, and whatever lies over them. */
const PLACES = '[data-covering-layer], [style*="display: flex"]';
const CONTROLS = 'a, button, input, textarea, [tabindex="0"]';

/** Safari can tell by itself from 17.4 on. */
const isShown = (element: Element): boolean =>
  (element as Partial<Element>).checkVisibility
    ? element.checkVisibility({ visibilityProperty: true })
    : element.getClientRects().length > 0 && getComputedStyle(element).visibility === 'visible';

const getPlace = (element: Element) => element.closest(PLACES);

/** What had the keyboard's focus last in each place, the latest first. */
let lastFocused: Element[] = [];

const isVisible = (element: Element) => isShown(element) && !element.closest('[aria-hidden="true"], [inert]');

/** Takes the focus when the element that had it is gone: the first field of a screen that has opened meanwhile. */
const getFieldInFront = () => [...document.querySelectorAll('[data-autofocus]')].findLast(isVisible);

/** Gives the focus to what had it last, unless somebody else has taken it. */
export function returnFocus() {
  if (document.activeElement !== document.body) return;
  const next = lastFocused.find(isVisible) ?? getFieldInFront();
  if (next instanceof HTMLElement) next.focus({ preventScroll: true });
}

type Spot = { place: Element; room: DOMRect };

const getGap = (one: DOMRect, other: DOMRect) =>
  Math.hypot(
    Math.max(one.left - other.right, 0, other.left - one.right),
    Math.max(one.top - other.bottom, 0, other.top - one.bottom),
  );

const getShift = (one: DOMRect, other: DOMRect) => Math.hypot(one.x - other.x, one.y - other.y);

function findNearest({ place, room }: Spot) {
  const controls = [...place.querySelectorAll(CONTROLS)].filter(isShown);
  // Rows touch each other: of these, the one that has moved up is meant.
  const [nearest] = sortBy(controls, [
    (control) => getGap(control.getBoundingClientRect(), room),
    (control) => getShift(control.getBoundingClientRect(), room),
  ]);
  return nearest;
}

/** Many controls vanish with their own press. What lies where they were then has the focus, or what lies nearest. */
function replaceVanished() {
  const spots = new WeakMap<Element, Spot>();

  const pressed = new ResizeObserver((changes) => {
    const vanished = changes.map(({ target }) => target).filter((control) => !control.isConnected);
    for (const control of vanished) {
      pressed.unobserve(control);
      // When its whole screen has gone, the focus belongs to what had opened that.
      const heir = getPlace(control) ? undefined : findNearest(spots.get(control)!);
      lastFocused = lastFocused.map((other) => (other === control && heir ? heir : other));
    }
    if (vanished.length) returnFocus();
  });

  const rememberPress = ({ detail }: UIEvent) => {
    const control = document.activeElement;
    // Fingers and mice don't need the focus.
    if (detail || !control || control === document.body) return;
    spots.set(control, { place: getPlace(control) ?? document.body, room: control.getBoundingClientRect() });
    pressed.observe(control);
  };
  for (const type of ['keydown', 'click'] as const) document.addEventListener(type, rememberPress, true);
}

/** From the start on, so that the first layer knows whom it took the focus from. */
export function rememberFocus() {
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof Element)) return;
    const elsewhere = lastFocused.filter((other) => other.isConnected && getPlace(other) !== getPlace(target));
    lastFocused = [target, ...elsewhere];
  });
  replaceVanished();
}
