import { store } from '@/store/store';

import { selectDisableRefreshOnForeground, setDisableRefreshOnForeground } from './preferencesSlice';

/** Some are answered just before they show, or without ever showing. */
const SETTLING_MS = 1000;

let opened = 0;
let openedBeforeLeaving = 0;
let isAway = false;

const setIsRefreshDisabled = (isDisabled: boolean) => void store.dispatch(setDisableRefreshOnForeground(isDisabled));

/**
 * Opens a question, a picker or a share sheet of the system. On Android each counts as leaving the app, but nothing has
 * changed elsewhere by the return from it.
 */
export async function withoutForegroundRefresh<Answer>(open: () => Promise<Answer>): Promise<Answer> {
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

/** Tells whether the member had really left. */
export function handleForeground(): boolean {
  isAway = false;
  const isRefreshDisabled = selectDisableRefreshOnForeground(store.getState());
  // The refresh stays disabled for a picker that opened before the return from its permission dialog was reported.
  if (isRefreshDisabled && opened === openedBeforeLeaving) setIsRefreshDisabled(false);
  return !isRefreshDisabled;
}
