import { fetchLinkTarget } from '@/api/shortLinks';
import { configuration } from '@/platform/configuration';
import { crashReporter } from '@/platform/reports/crashReporter';
import { marketing } from '@/platform/reports/marketing';
import { describeFailure } from '@/utils/describeFailure';
import { getRoutePath, isAppLink, withoutQuery } from '@/navigation/links/linkKinds';

/** Links in the marketing service's mails begin so. */
const MARKETING_BASE_URL = configuration.iterableUrl || 'https://links.quorvel.com';

export type IncomingLink = {
  link: string;
  /**
   * - `new`: just arrived
   * - `opened`: the router began with it as the app started
   * - `held`: waits for the sign-in, of which the member has been told
   * - `resolved`: what a short link stood for
   */
  stage: 'new' | 'opened' | 'held' | 'resolved';
};

export type NextStep = 'wait' | 'hold' | 'refuse' | 'drop' | 'open' | 'leaveApp' | 'resolve';

export function getNextStep({ link, stage }: IncomingLink, isSignedIn: boolean): NextStep {
  const isPage = getRoutePath(link) !== undefined;
  if (!isSignedIn) {
    if (stage === 'held' || stage === 'resolved') return 'wait';
    return isPage && !isAppLink(link) ? 'refuse' : 'hold';
  }
  if (stage === 'resolved') {
    if (isAppLink(link)) return 'open';
    return link.startsWith('https://') ? 'leaveApp' : 'drop';
  }
  if (!isPage) return 'resolve';
  return stage === 'opened' ? 'drop' : 'open';
}

/** Never fails: a link that leads nowhere opens nothing. */
export async function resolveLink(link: string): Promise<string | undefined> {
  try {
    if (link.startsWith(MARKETING_BASE_URL)) await marketing.handleAppLink(link);
    return await fetchLinkTarget(link);
  } catch (failure) {
    const cause = { ...describeFailure(failure) };
    crashReporter.report('Error', `Failed to resolve deep link: ${withoutQuery(link)}`, { metadata: { cause } });
  }
}
