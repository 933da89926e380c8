import type { FollowMovedPresses } from './types';

/** Further away, the member has slid off to take the press back. */
const STEADY_DISTANCE = 10;

/**
 * When a list or a screen moves during a press, a browser gives the click to what lies there at its end: to the wrong
 * row after a touch, and after the press of a mouse to whatever holds both, which does nothing.
 */
export const followMovedPresses: FollowMovedPresses = () => {
  let press: { target: Element; text: string | null; x: number; y: number } | undefined;

  const begin = ({ target, clientX: x, clientY: y }: PointerEvent) => {
    press = { target: target as Element, text: (target as Element).textContent, x, y };
  };
  const end = (event: MouseEvent) => {
    // Keys and the app's own clicks have no place.
    if (!event.isTrusted || !event.detail || !press) return;
    const { target, text, x, y } = press;
    press = undefined;
    if (target === event.target || Math.hypot(event.clientX - x, event.clientY - y) > STEADY_DISTANCE) return;
    // A list uses its rows again for others.
    if (!target.isConnected || target.textContent !== text) return;
    event.stopImmediatePropagation();
    event.preventDefault();
    target.dispatchEvent(new MouseEvent('click', event));
  };
  // Before any control gets it.
  window.addEventListener('pointerdown', begin, true);
  window.addEventListener('click', end, true);
};
