import { createAsyncThunk, type AsyncThunkPayloadCreator } from '@reduxjs/toolkit';

import { getSessionId, createSessionGuard } from '@/api/client/apiClient';
import { toRequestError, type RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';

import type { AppDispatch, RootState } from './store';

type ThunkConfig = { state: RootState; dispatch: AppDispatch; serializedErrorType: RequestError };
type Run<Returned, Argument> = AsyncThunkPayloadCreator<Returned, Argument, ThunkConfig>;

/** What the member changes here while the service may still be answering about it, and how often that has happened. */
const changesMade = { bottles: 0, notes: 0, likes: 0, members: 0, captures: 0, wines: 0, imports: 0 };

type Subject = keyof typeof changesMade;

/** An action has one of them, or neither. */
type ThunkOptions = {
  /** What the answer tells about. One that is older than a change made here is dropped, and asked for again. */
  reads?: readonly Subject[];
  /** What is different at the service once the action has succeeded. */
  changes?: readonly Subject[];
};

/** For what has been saved without such an action. */
export const markStale = (subject: Subject) => void (changesMade[subject] += 1);

const LONGEST_PAUSE_MS = 4000;

const countChanges = (subjects: readonly Subject[]) =>
  subjects.reduce((count, subject) => count + changesMade[subject], 0);

/**
 * Nobody can tell whether the service read its records before or after a change that ended during the request. Taken
 * over, an older answer would bring a drunk bottle back. While a queue is sent something changes all the time: whoever
 * asked anew at once after each change would fill a poor line.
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

/** Those who ask while the question is under way get the same answer, unless something has changed in between. */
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
    // The service may have carried it out although its answer was lost.
    if (!isRefused(failure as RequestError)) subjects.forEach(markStale);
    throw failure;
  }
}

/** An asynchronous action whose failure reaches whoever unwraps it with the status and body of the answer. */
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
