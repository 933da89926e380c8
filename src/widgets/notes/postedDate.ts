import { parseLATimeToUTC } from '@/localisation/pacificTime';

const DELETABLE_MS = 30 * 60 * 1000;

/** Parses the service's timestamp of a comment. Returns nothing if it is missing or invalid. */
export function readPostedDate(postedDate: string | undefined): Date | undefined {
  if (!postedDate) return undefined;
  try {
    // Some timestamps have fractions of a second.
    return parseLATimeToUTC(postedDate.replace(/\.\d+$/, ''));
  } catch {
    return undefined;
  }
}

/** Members can delete a comment for half an hour. */
export function isDeletable(postedDate: string | undefined) {
  const posted = readPostedDate(postedDate);
  return !!posted && Date.now() - posted.getTime() <= DELETABLE_MS;
}
