import { createAsyncThunk, type AsyncThunkPayloadCreator } from '@reduxjs/toolkit';

import { toRequestError, type RequestError } from '@/api/client/handleResponse';

import type { AppDispatch, RootState } from './store';

type ThunkConfig = { state: RootState; dispatch: AppDispatch; serializedErrorType: RequestError };

/** An asynchronous action whose failure reaches whoever unwraps it with the status and body of the answer. */
export const createAppThunk = <Returned, Argument = void>(
  type: string,
  run: AsyncThunkPayloadCreator<Returned, Argument, ThunkConfig>,
) => createAsyncThunk<Returned, Argument, ThunkConfig>(type, run, { serializeError: toRequestError });
