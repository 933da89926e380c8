import { createAsyncThunk, type AsyncThunkPayloadCreator } from '@reduxjs/toolkit';

import { getSessionId, createSessionGuard } from '@/api/client/apiClient';
import { toRequestError, type RequestError } from '@/api/client/handleResponse';
import { isClientError } from '@/api/client/errorResponses';

import type { AppDispatch, RootState } from './store';

type ThunkConfig = { state: RootState; dispatch: AppDispatch; serializedErrorType: RequestError };
type Run<Returned, Argument> = AsyncThunkPayloadCreator<Returned, Argument, ThunkConfig>;

/** Number of changes made here, by subject. A response whose request overlaps one may be stale. */
const changeCounts = { bottles: 0, notes: 0, likes: 0, members: 0, captures: 0, wines: 0, imports: 0 };

type Subject = keyof typeof changeCounts;

/** A thunk has one of them, or neither. */
type ThunkOptions = {
  /** Subjects of the response. If one of them changes during the request, the response is dropped and refetched. */
  reads?: readonly Subject[];
  /** Subjects that change at the service once the action succeeds. */
  changes?: readonly Subject[];
};

/** For changes that were saved without such a thunk. */
export const markStale = (subject: Subject) => void (changeCounts[subject] += 1);

const MAX_PAUSE_MS = 4000;

const countChanges = (subjects: readonly Subject[]) =>
  subjects.reduce((count, subject) => count + changeCounts[subject], 0);

/**
 * Refetches when a change overlaps the request: the response may be older than the change, and would bring back a
 * bottle that was just drunk. Backs off, because a queue that is being sent keeps changing things, and refetching after
 * each change would clog a slow connection.
 */
async function fetchUntilFresh<Result>(subjects: readonly Subject[], request: () => Result) {
  const checkSession = createSessionGuard();
  for (let pause = 0; ; pause = Math.min(2 * pause || 1000, MAX_PAUSE_MS)) {
    const before = countChanges(subjects);
    const result = await request();
    if (countChanges(subjects) === before) return result;
    if (pause) await new Promise((resolve) => setTimeout(resolve, pause));
    checkSession();
  }
}

/** Dedupes requests: callers share the one in flight, unless a subject or the session has changed since it started. */
export function dedupeRequests<Result>(subjects: readonly Subject[], request: () => Promise<Result>) {
  let current: { result: Promise<Result>; changes: number; session: ReturnType<typeof getSessionId> } | undefined;
  return () => {
    const [changes, session] = [countChanges(subjects), getSessionId()];
    if (current?.changes === changes && current.session === session) return current.result;
    const started = { result: request(), changes, session };
    const forget = () => {
      if (current === started) current = undefined;
    };
    started.result.then(forget, forget);
    current = started;
    return started.result;
  };
}

async function countChange<Outcome>(subjects: readonly Subject[], change: () => Outcome) {
  try {
    const outcome = await change();
    subjects.forEach(markStale);
    return outcome;
  } catch (error) {
    // The change may have succeeded although its response was lost.
    if (!isClientError(error as RequestError)) subjects.forEach(markStale);
    throw error;
  }
}

/** An async thunk whose errors keep the status and body of the response, also when unwrapped. */
export function createAppThunk<Returned, Argument = void>(
  type: string,
  run: Run<Returned, Argument>,
  { reads, changes }: ThunkOptions = {},
) {
  let payloadCreator = run;
  if (reads) payloadCreator = ((...args) => fetchUntilFresh(reads, () => run(...args))) as typeof run;
  if (changes) payloadCreator = ((...args) => countChange(changes, () => run(...args))) as typeof run;
  return createAsyncThunk<Returned, Argument, ThunkConfig>(type, payloadCreator, { serializeError: toRequestError });
}
