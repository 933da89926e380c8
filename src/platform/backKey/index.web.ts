import type { WatchBackKey } from './types';

type Watcher = { order: number; onBack: () => boolean };

const watchers: Watcher[] = [];
let lastOrder = 0;
let isReturning = false;
/** To the entry before the browser's last step: the member may have gone forward, or several entries at once. */
let wayBack = 1;

/** Within it a busy browser tells of a step that the app itself has taken; of one that leads nowhere it never does. */
const OWN_STEP_MS = 2000;

/** The browser has gone back already when it tells. It is sent to where it was before the router hears of it. */
export function listenForBackKey() {
  let ownStepUntil = 0;
  const go = history.go.bind(history);
  history.go = (steps) => {
    ownStepUntil = performance.now() + OWN_STEP_MS;
    go(steps);
  };
  // Older browsers don't tell how far they went.
  window.navigation?.addEventListener('currententrychange', ({ from }) => {
    wayBack = from.index - (window.navigation.currentEntry?.index ?? 0);
  });
  window.addEventListener('popstate', (event) => {
    if (!isReturning && performance.now() < ownStepUntil) {
      // The next one is the member's, however soon it comes.
      ownStepUntil = 0;
      return;
    }
    const isHeld = isReturning || isBlockedSince(0);
    if (!isHeld) return;
    event.stopImmediatePropagation();
    if (!isReturning) go(wayBack);
    isReturning = !isReturning;
  });
}

export const watchBackKey: WatchBackKey = (onBack) => {
  const watcher = { order: ++lastOrder, onBack };
  watchers.push(watcher);
  return () => void watchers.splice(watchers.indexOf(watcher), 1);
};

export const getLastOrder = () => lastOrder;

/**
 * Whether a watcher that came later than `order` holds the screen. As on phones the last one is asked first: that of a
 * form has nothing to ask as long as the form is empty, and a dialog may have opened before it.
 */
export const isBlockedSince = (order: number) =>
  watchers.findLast((watcher) => watcher.order > order && watcher.onBack()) !== undefined;
