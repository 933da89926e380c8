import { readdirSync } from 'node:fs';

import { configuration } from '@/platform/configuration';
import { sentRecords } from '@/platform/reports/sentRecords';
import { SHARE_BASE_URL } from '@/platform/webUrls';
import { getRoutePath, hasLinkScreen } from '@/platform/linkKinds';

import config from '../../../app.config';
import { reportAttribution } from './attributionLink';
import { getNextStep, type IncomingLink, type NextStep } from './incomingLink';

jest.mock('@/platform/reports/marketing', () => ({ marketing: {} }));

const APP = 'quorvel://wine.asp?iWine=5';
const PAGE = 'https://www.quorvel.com/wine.asp?iWine=5';
const SHORT = 'https://short.example.com/x';

it.each([
  [APP, '/wine.asp?iWine=5'],
  [PAGE, '/wine.asp?iWine=5'],
  ['quorvel:///home', '/home'],
  ['https://www.quorvel.com', '/'],
  [`https://${configuration.qv.domain}/w?1`, '/w?1'],
  ['https://www.quorvel.com.example.com/home', undefined],
  [SHORT, undefined],
  [`${SHORT}?to=${APP}`, undefined],
  [`${SHORT}?to=${PAGE}`, undefined],
])("returns the app's path for %s", (link, path) => {
  expect(getRoutePath(link)).toBe(path);
});

const paths = readdirSync('src/app/(authed)/(content)/(tabs)/(home)/(links)', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!_layout)\.tsx$/.test(file))
  .map((file) => file.replaceAll('\\', '/').replace(/(\/index)?\.tsx$/, ''))
  .map((route) => `/${route.replace(/\[\w+\]/, '5')}`);

it('recognises the paths of all link screens, and no others', () => {
  expect(paths.length).toBeGreaterThan(20);
  expect(paths.filter((path) => !hasLinkScreen(path))).toEqual([]);
  expect(['/m/terms', '/login.asp', '/forward/bottles/5', '/home'].filter(hasLinkScreen)).toEqual([]);
});

type Claim = { host: string; path?: string; pathPrefix?: string };

it('has intent filters for exactly the pages that have a screen, and for all short links', () => {
  const [pages = [], ...shortLinks] = config.android!.intentFilters!.map(({ data }) => data as Claim[]);
  const { domain } = configuration.qv;
  const claimed = pages.map(({ host, path, pathPrefix }) => `${host}${path ?? `${pathPrefix}5`}`);
  const withScreen = paths.filter((path) => !path.startsWith('/forward'));
  expect(claimed.sort()).toEqual(withScreen.flatMap((page) => [`${domain}${page}`, `*.${domain}${page}`]).sort());

  const isClaimed = (link: URL) =>
    shortLinks.flat().some(({ host, pathPrefix }) => link.hostname === host && link.pathname.startsWith(pathPrefix!));
  expect([SHARE_BASE_URL, configuration.iterableUrl].map((start) => isClaimed(new URL(`${start}/x`)))).toEqual([
    true,
    true,
  ]);
});

it.each<[IncomingLink['stage'], string, NextStep, NextStep]>([
  ['new', APP, 'queue', 'open'],
  ['opened', APP, 'queue', 'drop'],
  ['queued', APP, 'wait', 'open'],
  ['resolved', APP, 'wait', 'open'],
  ['new', PAGE, 'reject', 'open'],
  ['opened', PAGE, 'reject', 'drop'],
  ['resolved', PAGE, 'wait', 'leaveApp'],
  ['new', SHORT, 'queue', 'resolve'],
  ['queued', SHORT, 'wait', 'resolve'],
  ['resolved', 'mailto:ann@example.com', 'wait', 'drop'],
])('returns the next step for a link that is %s: %s', (stage, link, signedOut, signedIn) => {
  expect([getNextStep({ link, stage }, false), getNextStep({ link, stage }, true)]).toEqual([signedOut, signedIn]);
});

const handedOver = (link: string) => ({ to: 'attribution', operation: 'link', details: [link] });
const reported = (message: string) => ({
  to: 'crashReports',
  operation: 'report',
  details: [expect.objectContaining({ message })],
});

it.each([
  ['quorvel://forward/wine?adj_t=1', [handedOver('https://go.quorvel.com/wine?adj_t=1')]],
  ['http://localhost:4040/share/wine/5?adj_t=1', [handedOver('https://go.quorvel.com/wine/5?adj_t=1')]],
  [
    'quorvel://home?adj_t=a%26b&adj_uri=x%2Fy%20z&c=1&5=2&c=3',
    [handedOver('https://go.quorvel.com?adj_uri=x%2Fy%20z&adj_t=a%26b&c=1&5=2&c=3')],
  ],
  ['quorvel://home?adj_t=1', [reported('Failed to handle adjust URL (missing adj_uri): quorvel://home')]],
  [`${SHORT}?adj_t=1`, [reported(`Failed to handle adjust URL: ${SHORT}`)]],
  ['quorvel://home?adj_uri=x', []],
  ['no address', []],
])('handles the attribution of %s', (link, records) => {
  sentRecords.length = 0;
  reportAttribution(link);
  expect(sentRecords).toEqual(records);
});
