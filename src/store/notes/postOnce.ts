import { noop } from 'es-toolkit/function/noop';

import { createSessionGuard } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import { sendAndCheck } from '@/api/client/sendAndCheck';

type Posting<Content, Text, Id> = {
  /** Names the form in which the member writes: the same at each further try. Without it each try is a new text. */
  formId?: string;
  content: Content;
  /** What the device knew before this try. */
  knownIds: readonly number[];
  post: () => Promise<Id>;
  /** Asks the service for the texts among which an earlier one would be. */
  load: () => Promise<readonly Text[]>;
  getId: (text: Text) => number;
  isSame: (content: Content, text: Text) => boolean;
  /** Makes a posted text say what the member wants by now. */
  correct: (id: number) => Promise<Id | number>;
  remove: (id: number) => Promise<unknown>;
};

/** What a form has sent without an answer, and what the device knew before the first time. */
type Unanswered = { knownIds: ReadonlySet<number>; contents: readonly unknown[] };

const unansweredForms = new Map<string, Unanswered>();

/** Whether the service may have taken the text of that form although its answer was lost. */
export const mayBePosted = (formId: string) => unansweredForms.has(formId);

const nothingToFind: Unanswered = { knownIds: new Set(), contents: [] };

/** Passes the failure on, and remembers the form when no answer came. */
export function failToPost(formId: string, failure: RequestError, unanswered = nothingToFind): never {
  if (formId && !isRefused(failure)) unansweredForms.set(formId, unanswered);
  throw failure;
}

/**
 * The service may have taken a text although its answer was lost, and would post it twice. A further try looks first
 * whether one of the earlier is there, and corrects it when the member has written on; when that can't be told it fails,
 * and sends nothing. One that arrives even later, while the further try is under way, is taken away again.
 */
export async function postOnce<Content, Text, Id>(posting: Posting<Content, Text, Id>): Promise<Id | number> {
  const { formId = '', content, knownIds, post, load, getId, isSame, correct, remove } = posting;
  const checkSession = createSessionGuard();
  const unanswered = unansweredForms.get(formId) ?? { knownIds: new Set(knownIds), contents: [] };
  const sent = [...(unanswered.contents as Content[]), content];
  const isOwn = (text: Text) => !unanswered.knownIds.has(getId(text)) && sent.some((one) => isSame(one, text));
  const earlier = sent.length > 1 ? (await load()).filter(isOwn) : [];
  const asWanted = earlier.find((text) => isSame(content, text));
  const posted = asWanted ?? earlier[0];
  /** A service that answers too late each time has taken all tries. */
  const removeOthers = async (id: number) => {
    const texts = asWanted ? earlier : (await load()).filter(isOwn);
    checkSession();
    await Promise.all(texts.map(getId).map((one) => one !== id && remove(one)));
  };
  checkSession();
  const send = (): Promise<Id | number> => (posted ? correct(getId(posted)) : post());
  const find = async () => {
    const text = (await load()).find((one) => isOwn(one) && isSame(content, one));
    return text && getId(text);
  };
  try {
    const id = asWanted ? getId(asWanted) : await sendAndCheck(send, find);
    unansweredForms.delete(formId);
    // The text itself is there, whatever becomes of the others.
    if (sent.length > 1 && typeof id === 'number') await removeOthers(id).catch(noop);
    return id;
  } catch (failure) {
    return failToPost(formId, failure as RequestError, { ...unanswered, contents: sent });
  }
}

/**
 * Tells a form that was opened again whether its text is there after all: then nothing of it is left to send or to correct.
 * `sameTexts` are the member's own with that content.
 */
export function wasPosted(formId: string, sameTexts: readonly number[]): boolean {
  const unanswered = unansweredForms.get(formId);
  if (!unanswered || sameTexts.every((id) => unanswered.knownIds.has(id))) return false;
  return unansweredForms.delete(formId);
}
