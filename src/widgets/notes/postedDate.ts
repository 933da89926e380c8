import { parseLATimeToUTC } from '@/localisation/pacificTime';

const DELETABLE_MS = 30 * 60 * 1000;

/** The moment at which a comment was posted; nothing for a text that tells none. */
export function readPostedDate(postedDate: string | undefined): Date | undefined {
  if (!postedDate) return undefined;
  try {
    return parseLATimeToUTC(postedDate);
  } catch {
    return undefined;
  }
}

/** Members can take a comment back for half an hour. */
export function isDeletable(postedDate: string | undefined) {
  const posted = readPostedDate(postedDate);
  return !!posted && Date.now() - posted.getTime() <= DELETABLE_MS;
}
