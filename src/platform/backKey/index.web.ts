import type { WatchBackKey } from './types';

type Watcher = { order: number; onBack: () => boolean };

const watchers: Watcher[] = [];
let lastOrder = 0;
let isReturning = false;
/** Argument of `history.go` that undoes the last navigation: the member may have gone forward, or several entries. */
let stepsBack = 1;

/**
 * Time for `popstate` to follow a `history.go` of the app, even in a busy browser. If there is no such entry, it never
 * fires.
 */
const OWN_STEP_MS = 2000;

/** `popstate` fires after the browser has gone back. To stay, this undoes it before the router notices. */
export function listenForBackKey() {
  let ownStepUntil = 0;
  const go = history.go.bind(history);
  history.go = (steps) => {
    ownStepUntil = performance.now() + OWN_STEP_MS;
    go(steps);
  };
  // Older browsers lack the Navigation API: there `stepsBack` stays 1.
  window.navigation?.addEventListener('currententrychange', ({ from }) => {
    stepsBack = from.index - (window.navigation.currentEntry?.index ?? 0);
  });
  window.addEventListener('popstate', (event) => {
    if (!isReturning && performance.now() < ownStepUntil) {
      // The next event is the member's, however soon it comes.
      ownStepUntil = 0;
      return;
    }
    const isBlocked = isReturning || isBlockedSince(0);
    if (!isBlocked) return;
    event.stopImmediatePropagation();
    if (!isReturning) go(stepsBack);
    isReturning = !isReturning;
  });
}

export const watchBackKey: WatchBackKey = (onBack) => {
  const watcher = { order: ++lastOrder, onBack };
  watchers.push(watcher);
  return () => void watchers.splice(watchers.indexOf(watcher), 1);
};

/** No-op: within a screen, the browser's back button follows its history. */
export const watchPhoneBackKey: WatchBackKey = () => () => {};

export const getLastOrder = () => lastOrder;

/**
 * Whether a watcher added after `order` keeps the screen. Like `BackHandler`, calls the latest first, and stops at the
 * first that returns true: an empty form returns false, but a dialog that opened before it may still keep the screen.
 */
export const isBlockedSince = (order: number) =>
  watchers.findLast((watcher) => watcher.order > order && watcher.onBack()) !== undefined;
