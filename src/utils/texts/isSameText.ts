import { decodeHtmlEntities } from './htmlEntities';

const normalise = (text: string | null | undefined) => (decodeHtmlEntities(text) ?? '').replace(/\s+/g, ' ').trim();

/** The service may give a text back with other spaces, and with character references. */
export const isSameText = (one: string | null | undefined, other: string | null | undefined) =>
  normalise(one) === normalise(other);
