import { decodeHtmlEntities } from './htmlEntities';

const normalize = (text: string | null | undefined) => (decodeHtmlEntities(text) ?? '').replace(/\s+/g, ' ').trim();

/** The service may return a text with different whitespace, and with HTML entities. */
export const isSameText = (one: string | null | undefined, other: string | null | undefined) =>
  normalize(one) === normalize(other);
