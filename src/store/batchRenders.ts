import { isAction, SHOULD_AUTOBATCH, type Action, type AutoBatchOptions } from '@reduxjs/toolkit';

import type { AppDispatch, RootState } from './store';

/**
 * Longest delay before batched changes re-render the screens. A render takes 200 ms on a slow phone: with a shorter
 * delay, it would be busy rendering instead of handling the requests.
 */
export const autoBatchOptions: AutoBatchOptions = { type: 'timer', timeout: 1000 };

type Work<Outcome> = (dispatch: AppDispatch, getState: () => RootState, extra: undefined) => Outcome;

/**
 * Batches renders during many requests in a row. The store updates with each response, the screens with the next
 * unbatched action or after the delay.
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
