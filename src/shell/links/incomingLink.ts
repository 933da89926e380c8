import { fetchLinkTarget } from '@/api/shortLinks';
import { configuration } from '@/platform/configuration';
import { crashReporter } from '@/platform/reports/crashReporter';
import { marketing } from '@/platform/reports/marketing';
import { describeError } from '@/utils/describeError';
import { getRoutePath, isAppLink, withoutQuery } from '@/platform/linkKinds';

const MARKETING_BASE_URL = configuration.iterableUrl || 'https://links.quorvel.com';

export type IncomingLink = {
  link: string;
  /**
   * - `new`: just arrived
   * - `opened`: the router already opened it when the app started
   * - `queued`: waits for the sign-in, and the member has seen the message about it
   * - `resolved`: the target of a short link
   */
  stage: 'new' | 'opened' | 'queued' | 'resolved';
};

export type NextStep = 'wait' | 'queue' | 'reject' | 'drop' | 'open' | 'leaveApp' | 'resolve';

export function getNextStep({ link, stage }: IncomingLink, isSignedIn: boolean): NextStep {
  const isPage = getRoutePath(link) !== undefined;
  if (!isSignedIn) {
    if (stage === 'queued' || stage === 'resolved') return 'wait';
    return isPage && !isAppLink(link) ? 'reject' : 'queue';
  }
  if (stage === 'resolved') {
    if (isAppLink(link)) return 'open';
    return link.startsWith('https://') ? 'leaveApp' : 'drop';
  }
  if (!isPage) return 'resolve';
  return stage === 'opened' ? 'drop' : 'open';
}

/** Never rejects: returns nothing for a link that can't be resolved. */
export async function resolveLink(link: string): Promise<string | undefined> {
  try {
    if (link.startsWith(MARKETING_BASE_URL)) await marketing.handleAppLink(link);
    return await fetchLinkTarget(link);
  } catch (error) {
    const cause = { ...describeError(error) };
    crashReporter.report('Error', `Failed to resolve deep link: ${withoutQuery(link)}`, { metadata: { cause } });
  }
}
