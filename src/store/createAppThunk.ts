import { createAsyncThunk, type AsyncThunkPayloadCreator } from '@reduxjs/toolkit';

import { getSessionId, createSessionGuard } from '@/api/client/apiClient';
import { toRequestError, type RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';

import type { AppDispatch, RootState } from './store';

type ThunkConfig = { state: RootState; dispatch: AppDispatch; serializedErrorType: RequestError };
type Run<Returned, Argument> = AsyncThunkPayloadCreator<Returned, Argument, ThunkConfig>;

/** Number of changes made here, by subject. A response whose request overlaps one may be stale. */
const changesMade = { bottles: 0, notes: 0, likes: 0, members: 0, captures: 0, wines: 0, imports: 0 };

type Subject = keyof typeof changesMade;

/** A thunk has one of them, or neither. */
type ThunkOptions = {
  /** Subjects of the response. If one of them changes during the request, the response is dropped and refetched. */
  reads?: readonly Subject[];
  /** Subjects that change at the service once the action succeeds. */
  changes?: readonly Subject[];
};

/** For changes that were saved without such a thunk. */
export const markStale = (subject: Subject) => void (changesMade[subject] += 1);

const LONGEST_PAUSE_MS = 4000;

const countChanges = (subjects: readonly Subject[]) =>
  subjects.reduce((count, subject) => count + changesMade[subject], 0);

/**
 * Refetches when a change overlaps the request: the response may be older than the change, and would bring back a
 * bottle that was just drunk. Backs off, because a queue that is being sent keeps changing things, and refetching after
 * each change would clog a slow connection.
 */
async function fetchUntilFresh<Answer>(subjects: readonly Subject[], ask: () => Answer) {
  const checkSession = createSessionGuard();
  for (let pause = 0; ; pause = Math.min(2 * pause || 1000, LONGEST_PAUSE_MS)) {
    const before = countChanges(subjects);
    const answer = await ask();
    if (countChanges(subjects) === before) return answer;
    if (pause) await new Promise((resolve) => setTimeout(resolve, pause));
    checkSession();
  }
}

/** Dedupes requests: callers share the one in flight, unless a subject or the session has changed since it started. */
export function dedupeRequests<Answer>(subjects: readonly Subject[], ask: () => Promise<Answer>) {
  let current: { answer: Promise<Answer>; changes: number; session: ReturnType<typeof getSessionId> } | undefined;
  return () => {
    const [changes, session] = [countChanges(subjects), getSessionId()];
    if (current?.changes === changes && current.session === session) return current.answer;
    const asked = { answer: ask(), changes, session };
    const forget = () => {
      if (current === asked) current = undefined;
    };
    asked.answer.then(forget, forget);
    current = asked;
    return asked.answer;
  };
}

async function countChange<Outcome>(subjects: readonly Subject[], change: () => Outcome) {
  try {
    const outcome = await change();
    subjects.forEach(markStale);
    return outcome;
  } catch (failure) {
    // The change may have succeeded although its response was lost.
    if (!isRefused(failure as RequestError)) subjects.forEach(markStale);
    throw failure;
  }
}

/** An async thunk whose errors keep the status and body of the response, also when unwrapped. */
export function createAppThunk<Returned, Argument = void>(
  type: string,
  run: Run<Returned, Argument>,
  { reads, changes }: ThunkOptions = {},
) {
  let payloadCreator = run;
  if (reads) payloadCreator = ((...given) => fetchUntilFresh(reads, () => run(...given))) as typeof run;
  if (changes) payloadCreator = ((...given) => countChange(changes, () => run(...given))) as typeof run;
  return createAsyncThunk<Returned, Argument, ThunkConfig>(type, payloadCreator, { serializeError: toRequestError });
}
