import { isShown } from '../isShown';
import type { FollowMovedPresses } from './types';

/** Further away, the member has slid off to take the press back. */
const STEADY_DISTANCE = 10;

function isCovered(element: Element, { clientX, clientY }: MouseEvent) {
  // What lies below a sheet or a dialog is closed off only once that has opened.
  const layer = document.elementFromPoint(clientX, clientY)?.closest('[data-covering-layer]');
  return !isShown(element) || !!element.closest('[inert]') || (!!layer && !layer.contains(element));
}

function swallow(event: Event) {
  event.stopImmediatePropagation();
  event.preventDefault();
}

const getTop = (element: Element) => element.getBoundingClientRect().top;

/**
 * When a list or a screen moves during a press, a browser gives the click to what lies there at its end: to the wrong
 * row after a touch, and after the press of a mouse to whatever holds both, which does nothing.
 */
export const followMovedPresses: FollowMovedPresses = () => {
  let press: { target: Element; row: Element; text: string | null; top: number; x: number; y: number } | undefined;

  const begin = (event: PointerEvent) => {
    const target = event.target as Element;
    const row = target.closest('[data-reused]') ?? target;
    press = { target, row, text: row.textContent, top: getTop(target), x: event.clientX, y: event.clientY };
  };
  const end = (event: MouseEvent) => {
    // Keys and the app's own clicks have no place.
    if (!event.isTrusted || !event.detail || !press) return;
    const { target, row, text, top, x, y } = press;
    press = undefined;
    if (Math.hypot(event.clientX - x, event.clientY - y) > STEADY_DISTANCE) {
      // A sheet's gestures keep hold of the mouse: whatever it slid off, or dragged along with the sheet, gets the click.
      const control = target === event.target && target.closest('a, [tabindex]');
      if (!control) return;
      const isHit = control.contains(document.elementFromPoint(event.clientX, event.clientY));
      if (!isHit || Math.abs(getTop(target) - top) > STEADY_DISTANCE) swallow(event);
      return;
    }
    if (target === event.target) return;
    // A list uses its rows again for others, whose pictures and icons can't be told apart.
    if (!target.isConnected || row.textContent !== text) return;
    swallow(event);
    // A dialog or another screen has come between: the press was for neither of them.
    if (!isCovered(target, event)) target.dispatchEvent(new MouseEvent('click', event));
  };
  const drop = () => {
    press = undefined;
  };
  // Before any control gets it.
  window.addEventListener('pointerdown', begin, true);
  window.addEventListener('click', end, true);
  // The press has become a scroll.
  window.addEventListener('pointercancel', drop, true);
};
