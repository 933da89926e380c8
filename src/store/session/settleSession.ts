import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { store } from '@/store/store';

import { selectToken } from './authSlice';
import { isSessionValid } from './isSessionValid';
import { refreshSession } from './refreshSession';
import { checkTransitionTokenThunk, logoutThunk } from './sessionThunks';

type Track = (event: string, meta: AnalyticsMeta) => void;

/** Renews the expired session, or signs the member out when that fails. */
export async function renewSession(track: Track, type: string) {
  if (await refreshSession()) return;
  track(EVENTS.REFRESH_TOKEN_FAILED, {
    category: CATEGORIES.NETWORK,
    action: ACTIONS.GET_ACCESS_TOKEN,
    entity: ENTITY.HTTP_CLIENT,
    type,
  });
  void store.dispatch(logoutThunk());
}

/** Decides, as the app starts, whether somebody is signed in. Never fails. */
export async function settleSession(track: Track) {
  const token = selectToken(store.getState());
  if (!token) {
    await store.dispatch(checkTransitionTokenThunk());
    track(EVENTS.COMPLETE_SESSION_TRANSITION, { action: ACTIONS.COMPLETE, entity: ENTITY.SESSION_TRANSITION });
  } else if (!isSessionValid(token)) {
    await renewSession(track, 'refresh on app start');
  }
}
