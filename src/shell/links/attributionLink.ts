import { configuration } from '@/platform/configuration';
import { attribution } from '@/platform/reports/attribution';
import { crashReporter } from '@/platform/reports/crashReporter';
import { SHARE_BASE_URL } from '@/platform/webUrls';
import { APP_SCHEME, isAppLink, withoutQuery } from '@/platform/linkKinds';

const ATTRIBUTION_BASE_URL = `https://${configuration.adjust.attributionUrl || 'go.quorvel.com'}`;
const FORWARD = `${APP_SCHEME}forward`;

function getQuery(link: string) {
  try {
    return new URL(link).searchParams;
  } catch {
    return undefined;
  }
}

/** Rewrites the link to the attribution service's host, which the service expects. */
function toAttributionLink(link: string, query: URLSearchParams): string {
  const start = [SHARE_BASE_URL, FORWARD].find((prefix) => link.startsWith(prefix));
  if (start) return ATTRIBUTION_BASE_URL + link.slice(start.length);
  if (!isAppLink(link)) throw new Error(`Failed to handle adjust URL: ${withoutQuery(link)}`);

  const target = query.get('adj_uri');
  if (target === null) throw new Error(`Failed to handle adjust URL (missing adj_uri): ${withoutQuery(link)}`);
  const parameters = [['adj_uri', target] as const, ...[...query].filter(([key]) => key !== 'adj_uri')];
  return `${ATTRIBUTION_BASE_URL}?${parameters.map(([key, value]) => `${key}=${encodeURIComponent(value)}`).join('&')}`;
}

/** Reports a link to the attribution service if the service created it: such links have `adj_t`. */
export function reportAttribution(link: string) {
  const query = getQuery(link);
  if (!query?.has('adj_t')) return;
  try {
    attribution.processLink(toAttributionLink(link, query));
  } catch (error) {
    crashReporter.report('Error', (error as Error).message);
  }
}
