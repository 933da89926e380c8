import { sentRecords } from '@/platform/sentRecords';

import { reportAttribution } from './attributionLink';
import { getNextStep, type IncomingLink, type NextStep } from './incomingLink';
import { getRoutePath } from './linkKinds';

jest.mock('@/platform/marketing', () => ({ marketing: {} }));

const APP = 'quorvel://wine.asp?iWine=5';
const PAGE = 'https://www.quorvel.com/wine.asp?iWine=5';
const SHORT = 'https://short.example.com/x';

it.each([
  [APP, '/wine.asp?iWine=5'],
  [PAGE, '/wine.asp?iWine=5'],
  ['quorvel:///home', '/home'],
  ['https://www.quorvel.com', '/'],
  ['https://www.quorvel.com.example.com/home', undefined],
  [SHORT, undefined],
])('finds the address of %s in the app', (link, path) => {
  expect(getRoutePath(link)).toBe(path);
});

it.each<[IncomingLink['stage'], string, NextStep, NextStep]>([
  ['new', APP, 'hold', 'open'],
  ['opened', APP, 'hold', 'drop'],
  ['held', APP, 'wait', 'open'],
  ['resolved', APP, 'wait', 'open'],
  ['new', PAGE, 'refuse', 'open'],
  ['opened', PAGE, 'refuse', 'drop'],
  ['resolved', PAGE, 'wait', 'leaveApp'],
  ['new', SHORT, 'hold', 'resolve'],
  ['held', SHORT, 'wait', 'resolve'],
  ['resolved', 'mailto:ann@example.com', 'wait', 'drop'],
])('a link that is %s: %s', (stage, link, signedOut, signedIn) => {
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
    'quorvel://home?adj_t=a%26b&adj_uri=x%2Fy%20z&c=1',
    [handedOver('https://go.quorvel.com?adj_uri=x%2Fy%20z&adj_t=a%26b&c=1')],
  ],
  ['quorvel://home?adj_t=1', [reported('Failed to handle adjust URL (missing adj_uri): quorvel://home?adj_t=1')]],
  [`${SHORT}?adj_t=1`, [reported(`Failed to handle adjust URL: ${SHORT}?adj_t=1`)]],
  ['quorvel://home?adj_uri=x', []],
  ['no address', []],
])('tells the attribution service of %s', (link, records) => {
  sentRecords.length = 0;
  reportAttribution(link);
  expect(sentRecords).toEqual(records);
});
