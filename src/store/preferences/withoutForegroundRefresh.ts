import { store } from '@/store/store';

import { selectDisableRefreshOnForeground, setDisableRefreshOnForeground } from './preferencesSlice';

/** Some dialogs resolve just before they show, or without ever showing. */
const SETTLING_MS = 1000;

let opened = 0;
let openedBeforeLeaving = 0;
let isAway = false;

const setIsRefreshDisabled = (isDisabled: boolean) => void store.dispatch(setDisableRefreshOnForeground(isDisabled));

/**
 * Opens a system dialog, a picker or a share sheet. On Android, each sends the app to the background, but the return
 * needs no refresh: nothing has changed elsewhere.
 */
export async function withoutForegroundRefresh<Result>(open: () => Promise<Result>): Promise<Result> {
  opened += 1;
  const own = opened;
  setIsRefreshDisabled(true);
  try {
    return await open();
  } finally {
    setTimeout(() => {
      if (own === opened && !isAway) setIsRefreshDisabled(false);
    }, SETTLING_MS);
  }
}

export function handleBackground() {
  isAway = true;
  openedBeforeLeaving = opened;
}

/** Returns whether the member had really left the app. */
export function handleForeground(): boolean {
  isAway = false;
  const isRefreshDisabled = selectDisableRefreshOnForeground(store.getState());
  // The refresh stays disabled for a picker that opened before the return from its permission dialog was reported.
  if (isRefreshDisabled && opened === openedBeforeLeaving) setIsRefreshDisabled(false);
  return !isRefreshDisabled;
}
