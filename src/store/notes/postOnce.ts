import { holdSession } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

type Posting<Id> = {
  /** Names the text that the member wants to post: the same at each further try. Without it each try is a new one. */
  formId?: string;
  /** What the device knew before this try. */
  knownIds: readonly number[];
  post: () => Promise<Id>;
  /** Asks the service for the text, among those that are new since the first try. */
  findPosted: (isNew: (id: number) => boolean) => Promise<number | undefined>;
};

const unansweredForms = new Map<string, ReadonlySet<number>>();

/**
 * The service may have taken a text although its answer was lost, and would post it twice. A further try looks first
 * whether the text is there; when that can't be told it fails, and sends nothing.
 */
export async function postOnce<Id>({ formId = '', knownIds, post, findPosted }: Posting<Id>): Promise<Id | number> {
  const checkSession = holdSession();
  const knownBefore = unansweredForms.get(formId);
  if (knownBefore) {
    const id = await findPosted((found) => !knownBefore.has(found));
    unansweredForms.delete(formId);
    if (id) return id;
    checkSession();
  }
  try {
    return await post();
  } catch (failure) {
    if (formId && !isRefused(failure as RequestError)) unansweredForms.set(formId, new Set(knownIds));
    throw failure;
  }
}

const normalise = (text: string | null | undefined) => (decodeHtmlEntities(text) ?? '').replace(/\s+/g, ' ').trim();

/** The service may give a text back with other spaces, and with character references. */
export const isSameText = (one: string | null | undefined, other: string | null | undefined) =>
  normalise(one) === normalise(other);
