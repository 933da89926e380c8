import type { WatchBackKey } from './types';

type Watcher = { order: number; onBack: () => boolean };

const watchers: Watcher[] = [];
let lastOrder = 0;
let isReturning = false;

/** The browser has gone back already when it tells. It is sent forward again before the router hears of it. */
export const listenForBackKey = () =>
  window.addEventListener('popstate', (event) => {
    const isHeld = isReturning || watchers.at(-1)?.onBack();
    if (!isHeld) return;
    event.stopImmediatePropagation();
    if (!isReturning) history.forward();
    isReturning = !isReturning;
  });

export const watchBackKey: WatchBackKey = (onBack) => {
  const watcher = { order: ++lastOrder, onBack };
  watchers.push(watcher);
  return () => void watchers.splice(watchers.indexOf(watcher), 1);
};

export const getLastOrder = () => lastOrder;

/** For Escape, which only leaves what lies uppermost: whether a watcher that came later than `order` holds it. */
export const isHeldSince = (order: number) => watchers.findLast((watcher) => watcher.order > order)?.onBack() ?? false;
