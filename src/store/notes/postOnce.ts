import { noop } from 'es-toolkit/function/noop';

import { createSessionGuard } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { isClientError } from '@/api/client/errorResponses';
import { makeCorrectable } from '@/api/client/makeCorrectable';
import { sendAndCheck } from '@/api/client/sendAndCheck';

type Posting<Content, Text, Id> = {
  /** Identifies the form across retries. Without it, each attempt is a new text. */
  formId?: string;
  content: Content;
  /** Ids that were cached before this attempt. */
  existingIds: readonly number[];
  post: () => Promise<Id>;
  /** Fetches the list that would contain an earlier attempt. */
  load: () => Promise<readonly Text[]>;
  getId: (text: Text) => number;
  isSame: (content: Content, text: Text) => boolean;
  /** Changes a posted text to the current content. */
  correct: (id: number) => Promise<Id | number>;
  remove: (id: number) => Promise<unknown>;
};

/** Attempts with an unknown outcome, and the ids that were cached before the first one. */
type Unconfirmed = { existingIds: ReadonlySet<number>; contents: readonly unknown[] };

const unconfirmedForms = new Map<string, Unconfirmed>();

/** Whether a failed attempt may have posted this text, which wasn't cached before. */
export function mayBePosted(formId: string, id: number) {
  const unconfirmed = unconfirmedForms.get(formId);
  return !!unconfirmed && !unconfirmed.existingIds.has(id);
}

/**
 * Makes posting idempotent: the service may have saved a text although its response was lost. A retry first looks for
 * earlier attempts. If it finds one, it calls `correct` instead of `post`, or neither if the text is unchanged. If the
 * lookup fails, so does the retry, without sending anything. Deletes duplicates, such as an attempt that arrived during
 * the retry.
 */
export async function postOnce<Content, Text, Id>(posting: Posting<Content, Text, Id>): Promise<Id | number> {
  const { formId = '', content, existingIds, post, load, getId, isSame, correct, remove } = posting;
  const checkSession = createSessionGuard();
  const unconfirmed = unconfirmedForms.get(formId) ?? { existingIds: new Set(existingIds), contents: [] };
  const sent = [...(unconfirmed.contents as Content[]), content];
  const isOwn = (text: Text) => !unconfirmed.existingIds.has(getId(text)) && sent.some((one) => isSame(one, text));
  const earlier = sent.length > 1 ? (await load()).filter(isOwn) : [];
  const matching = earlier.find((text) => isSame(content, text));
  const posted = matching ?? earlier[0];
  /** If every response timed out, all attempts may have been saved. */
  const removeOthers = async (id: number) => {
    const texts = matching ? earlier : (await load()).filter(isOwn);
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
    const id = matching ? getId(matching) : await sendAndCheck(send, find);
    unconfirmedForms.delete(formId);
    // The text is saved, even if the clean-up fails.
    if (sent.length > 1 && typeof id === 'number') await removeOthers(id).catch(noop);
    return id;
  } catch (reason) {
    const error = reason as RequestError;
    if (formId && error.outcome && !isClientError(error)) {
      unconfirmedForms.set(formId, { ...unconfirmed, contents: sent });
    }
    return makeCorrectable(error);
  }
}

/**
 * Whether an attempt with an unknown outcome has saved the form's current content. If so, forgets the form's attempts.
 * `sameTexts` are the ids of the member's own texts with that content.
 */
export const wasPosted = (formId: string, sameTexts: readonly number[]) =>
  sameTexts.some((id) => mayBePosted(formId, id)) && unconfirmedForms.delete(formId);
