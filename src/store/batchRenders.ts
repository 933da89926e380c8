import { isAction, SHOULD_AUTOBATCH, type Action, type AutoBatchOptions } from '@reduxjs/toolkit';

import type { AppDispatch, RootState } from './store';

/**
 * How long screens wait at most for what changes together. To draw them takes a slow phone 200 ms: with a shorter wait it
 * is busy with that instead of the requests.
 */
export const autoBatchOptions: AutoBatchOptions = { type: 'timer', timeout: 1000 };

type Work<Outcome> = (dispatch: AppDispatch, getState: () => RootState, extra: undefined) => Outcome;

/**
 * For many requests in a row, whose answers would draw all screens anew one by one. The store holds each answer at once;
 * the screens follow with the next action of somebody else, or a moment later.
 */
export const batchRenders =
  <Outcome>(work: Work<Outcome>) =>
  (dispatch: AppDispatch, getState: () => RootState): Outcome => {
    const dispatchQuietly = (action: Action | Work<unknown>) =>
      isAction(action)
        ? dispatch({ ...action, meta: { ...(action as { meta?: object }).meta, [SHOULD_AUTOBATCH]: true } } as Action)
        : dispatch(batchRenders(action));
    return work(dispatchQuietly as AppDispatch, getState, undefined);
  };
