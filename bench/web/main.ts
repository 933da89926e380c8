import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type BrowserContext, type Page } from '@playwright/test';
import { build } from 'esbuild';

import browserTests from '../../playwright.config';
import { createService } from '../../service/createService';
import { PASSWORD } from '../../service/data/members';
import { DEBOUNCE_TIME_MS } from '../../src/constants/interaction';
import {
  testActivityScreen,
  testActivityTab,
  testAddBotlesButton,
  testBottleNoteInput,
  testCellarFiltersButton,
  testCollectionWine,
  testCollectionWinesSectionList,
  testCommentInput,
  testConsumeBottlesButton,
  testConsumeBottlesSubmitButton,
  testContinueButton,
  testEmailInput,
  testFooterPrimaryButton,
  testHomeTab,
  testOpenCommentsButton,
  testPasswordInput,
  testProfileTab,
  testSearchInput,
  testShowCellarSearchButton,
  testSignInButton,
  testTastingNoteCommentsScreen,
  testViewActionQueueButton,
  testViewInCellarButton,
  testWineActionMenu,
} from '../../src/constants/testIds';
import { createRows } from '../dataCore/createRows';
import type { Probe } from './probe';

/** Test id of the bottle count on the home screen. */
const COUNTS = 'cellar-section-list-header';
const CARD = 'collection-wine-';
const ROUNDS = [1, 2, 3, 4, 5];

declare const probe: Probe;

type Measures = Record<string, number>;
type Site = {
  context: BrowserContext;
  url: string;
  /** CPU throttling: how many times slower than this machine the app runs. A low-end phone is about 4 times slower. */
  slowdown?: number;
};

const middle = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1]!;

async function median(measure: (round: number) => Promise<number>): Promise<number> {
  const times: number[] = [];
  for (const round of ROUNDS) times.push(await measure(round));
  return middle(times);
}

/** Waits until the new window has settled, which isn't part of the app's start. */
async function openWindow({ context, slowdown = 1 }: Site) {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.waitForTimeout(500);
  return page;
}

/** Waits until the service's responses have arrived and are stored. */
async function waitUntilIdle(page: Page) {
  // A throttled app renders long after its files have loaded.
  await page.getByTestId(/./).first().waitFor({ state: 'attached' });
  await page.waitForLoadState('networkidle');
  await page.evaluate(() => probe.waitUntilStored());
}

/** Also stores the member's bottles in the browser. */
async function signIn(site: Site) {
  const page = await openWindow(site);
  await page.goto(site.url);
  await page.getByTestId(testSignInButton).click();
  await page.getByTestId(testEmailInput).fill('hollisvane');
  await page.getByTestId(testPasswordInput).fill(PASSWORD);
  await page.getByTestId(testContinueButton).click();
  await page.getByTestId(COUNTS).waitFor();
  await waitUntilIdle(page);
  await page.close();
}

/** Time of a fixed computation, by which the others are divided. Measured per suite, as the machine's load varies. */
async function timeFixedWork(site: Site): Promise<number> {
  const page = await openWindow(site);
  await page.goto(`${site.url}/favicon.ico`);
  const fixed = await page.evaluate(() => probe.timeFixedWork());
  await page.close();
  return fixed;
}

const timeStart = (site: Site, path: string, target: string) =>
  median(async () => {
    const page = await openWindow(site);
    await page.goto(site.url + path, { waitUntil: 'commit' });
    const milliseconds = await page.evaluate((testId) => probe.waitUntilVisible(testId), target);
    await page.close();
    return milliseconds;
  });

const measureStart = async (site: Site): Promise<Measures> => ({
  'start, home tab': await timeStart(site, '/', COUNTS),
  'start, list of wines': await timeStart(site, '/scope', CARD),
});

/** Time from a press on a button until what it opens is visible. */
const timeOpening = (page: Page, button: string, target: string) =>
  page.evaluate(([pressed, awaited]) => probe.open(pressed, awaited), [button, target] as const);

/** The app shows the stored bottles while the service sends all of them again. */
async function measureResponse(site: Site): Promise<Measures> {
  const longestTask = await median(async () => {
    const page = await openWindow(site);
    await page.goto(site.url, { waitUntil: 'commit' });
    await page.evaluate((testId) => probe.waitUntilVisible(testId), COUNTS);
    const milliseconds = await page.evaluate(() => probe.measureLongestTask());
    await page.close();
    return milliseconds;
  });
  return { 'longest stop while the bottles are read': longestTask };
}

async function measureFirstList(site: Site): Promise<Measures> {
  const opening = await median(async () => {
    const page = await openWindow(site);
    await page.goto(`${site.url}/landing`);
    await page.getByTestId(testViewInCellarButton).waitFor();
    await waitUntilIdle(page);
    const milliseconds = await timeOpening(page, testViewInCellarButton, CARD);
    await page.close();
    return milliseconds;
  });
  return { 'first opening of a scope': opening };
}

async function measureChange(site: Site): Promise<Measures> {
  const moveBottles = async (path: string) => {
    const page = await openWindow(site);
    await page.goto(site.url + path);
    await waitUntilIdle(page);
    const change = await median(async (round) => {
      await page.waitForTimeout(500);
      return page.evaluate((bin) => probe.moveBottle(bin), `${path}${round}`);
    });
    await page.close();
    return change;
  };
  return {
    'one bottle changed and stored': await moveBottles('/'),
    'the same with the list open': await moveBottles('/scope'),
  };
}

async function openList(site: Site) {
  const page = await openWindow(site);
  await page.goto(`${site.url}/scope`);
  await page
    .getByTestId(new RegExp(`^${CARD}`))
    .first()
    .waitFor();
  await waitUntilIdle(page);
  return page;
}

/** The slowest of three keys typed into the search field. */
function timeKeys(page: Page) {
  const field = page.getByTestId(testSearchInput);
  return median(async () => {
    await field.fill('');
    await page.waitForTimeout(500);
    const slowest = page.evaluate((testId) => probe.waitForText(testId, 'mar'), testSearchInput);
    await field.pressSequentially('mar', { delay: 120 });
    return slowest;
  });
}

async function measureTyping(site: Site): Promise<Measures> {
  const page = await openList(site);
  await page.getByTestId(testShowCellarSearchButton).click();
  const key = await timeKeys(page);
  await page.close();
  return { 'slowest of three typed keys on the screen': key };
}

const I_WINE = 112015;
const WINE = testCollectionWine(I_WINE);
const WINE_PAGE = `/wine/details?wineId=${I_WINE}`;

/** Time for the app to settle, and for the debounce of its buttons. */
const PAUSE_MS = DEBOUNCE_TIME_MS + 500;
const BELL = 'go to bulk imports';
const MESSAGE = 'quillmoor wants to be friends';

async function openPage(site: Site, path: string, target: string) {
  const page = await openWindow(site);
  await page.goto(site.url + path);
  await page.evaluate((name) => probe.waitUntilVisible(name), target);
  await page.waitForTimeout(PAUSE_MS);
  return page;
}

/** From the press on a button until the content of the screen that it opens is visible. */
async function timeAndReturn(site: Site, path: string, button: string, target: string) {
  const page = await openPage(site, path, button);
  const time = await median(async () => {
    const milliseconds = await timeOpening(page, button, target);
    await page.goBack();
    await page.waitForTimeout(PAUSE_MS);
    return milliseconds;
  });
  await page.close();
  return time;
}

async function measureScreens(site: Site): Promise<Measures> {
  // A tab keeps its content once it was opened, so each round needs a new window.
  const feed = await median(async () => {
    const page = await openPage(site, '/home', testActivityTab);
    const milliseconds = await timeOpening(page, testActivityTab, testOpenCommentsButton);
    await page.close();
    return milliseconds;
  });
  const search = await openPage(site, '/search', testSearchInput);
  const key = await timeKeys(search);
  await search.close();
  return {
    'opening of the inbox': await timeAndReturn(site, '/home', BELL, MESSAGE),
    'opening of the feed': feed,
    'slowest of three typed keys in the search': key,
  };
}

const ORDERS = ['Vintage', 'Producer', 'Value', 'Quantity', 'Size'];
const COUNTRIES = ['France', 'Italy', 'Spain', 'Germany', 'USA'];

async function measurePresses(site: Site): Promise<Measures> {
  const pressAll = async (options: string[], openSheet: (page: Page) => Promise<void>) => {
    const page = await openList(site);
    await openSheet(page);
    await page.getByText(options[0]!, { exact: true }).waitFor();
    const time = await median(async (round) => {
      await page.waitForTimeout(2000);
      return page.evaluate((label) => probe.press(label), options[round - 1]!);
    });
    await page.close();
    return time;
  };
  return {
    'press on a sort order': await pressAll(ORDERS, (page) => page.getByText('Sort', { exact: true }).click()),
    'press on a filter value': await pressAll(COUNTRIES, async (page) => {
      await page.getByTestId(testCellarFiltersButton).click();
      await page.getByText('Country', { exact: true }).click();
    }),
  };
}

const SWIPE = 3;
const FLING = 30;

async function measureSwipe(site: Site): Promise<Measures> {
  const page = await openList(site);
  const ids = { list: testCollectionWinesSectionList, row: CARD, speed: SWIPE };
  const frame = await median(() =>
    page.evaluate(({ list, row, speed }) => probe.scroll(list, row, speed).then((run) => run.frame), ids),
  );
  await page.close();
  return { 'a frame while scrolling': frame };
}

async function measureScrolling(site: Site): Promise<Measures> {
  const page = await openList(site);
  const ids = { list: testCollectionWinesSectionList, row: CARD, speed: FLING };
  const blank = await median(() =>
    page.evaluate(({ list, row, speed }) => probe.scroll(list, row, speed).then((run) => run.blank), ids),
  );
  const frame = await median(() =>
    page.evaluate(({ list, row, speed }) => probe.scroll(list, row, speed).then((run) => run.frame), ids),
  );
  const jump = await median((round) =>
    page.evaluate(({ list, row, place }) => probe.jump(list, row, place), { ...ids, place: ((round * 3) % 8) / 8 }),
  );
  await page.close();
  return {
    'a frame at 30,000 points a second': frame,
    'blank rows in two seconds of it': blank,
    'jump to another section': jump,
  };
}

/** Includes the times that the README lists. */
const measureSummary = async (site: Site): Promise<Measures> => ({
  ...(await measureStart(site)),
  ...(await measureFirstList(site)),
  'opening of a wine page': await timeAndReturn(site, '/scope', WINE, testAddBotlesButton),
  'opening of the form for new bottles': await timeAndReturn(site, WINE_PAGE, testAddBotlesButton, testBottleNoteInput),
  ...(await measureSwipe(site)),
});

const REVIEWS = `/wine/reviewDetails?wineId=${I_WINE}`;
/** The first one on that page. */
const NOTE = 3001;

type Step =
  | { press: string; opens?: string; shows?: string }
  /** Through rows that haven't been rendered yet. */
  | { scroll: string; through: string }
  | 'back';

/** Steps from a URL. Each flow runs in a new page, so that its screens open for the first time. */
const FLOWS: [path: string, ...Step[]][] = [
  [
    '/scope',
    { scroll: testCollectionWinesSectionList, through: 'the collection' },
    { press: WINE, opens: 'a wine page' },
    { press: testAddBotlesButton, opens: 'the form for new bottles' },
    'back',
    { press: testConsumeBottlesButton, opens: 'the form to consume' },
    'back',
    'back',
    { press: testWineActionMenu(I_WINE), opens: 'the menu of a wine' },
  ],
  [
    '/home',
    { press: testActivityTab, opens: 'the activity tab', shows: testOpenCommentsButton },
    { scroll: testActivityScreen, through: 'the feed' },
    { press: testProfileTab, opens: 'the profile' },
    { press: testHomeTab },
    { press: 'Print Wine List', opens: 'the form of the printable list' },
  ],
  [
    REVIEWS,
    // Not measured: loads the comments, so that the second opening shows them immediately.
    { press: testOpenCommentsButton, shows: testCommentInput },
    'back',
    { press: testOpenCommentsButton, opens: 'a note with 500 comments', shows: testCommentInput },
    { scroll: testTastingNoteCommentsScreen, through: 'comments' },
  ],
];

async function writeComments({ url }: Site) {
  const comments = Array.from({ length: 500 }, (_, index) => ({
    ...{ iComment: 900_000 + index, iNote: NOTE, iUser: 102 + (index % 10), PostedDate: '2024-01-01T10:00:00' },
    Comment: 'Cassis, cedar and a spoonful of cocoa. '.repeat(1 + (index % 5)),
  }));
  const { ok, status } = await fetch(`${url}/standin/records/comments`, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(comments),
  });
  if (!ok) throw new Error(`The service rejected the comments: ${status}`);
}

async function openWhenIdle(site: Site, path: string) {
  const page = await openWindow(site);
  await page.goto(site.url + path);
  await waitUntilIdle(page);
  return page;
}

async function runStep(page: Page, step: Step): Promise<Measures> {
  if (step === 'back') {
    await page.goBack();
    await page.waitForTimeout(500);
    return {};
  }
  if ('scroll' in step) {
    const run = await page.evaluate(([list, speed]) => probe.scroll(list, '', speed), [step.scroll, SWIPE] as const);
    return { [`a frame through new rows of ${step.through}`]: run.frame };
  }
  const { press, opens, shows } = step;
  await page.evaluate((name) => probe.waitUntilVisible(name), press);
  const { response, content, longestTask } = await page.evaluate(([button, target]) => probe.follow(button, target), [
    press,
    shows,
  ] as const);
  if (!opens) return {};
  return {
    [`first response of ${opens}`]: response,
    ...(shows && { [`content of ${opens}`]: content, [`longest stop of ${opens}`]: longestTask }),
  };
}

async function measureMoments(site: Site): Promise<Measures> {
  await writeComments(site);
  const times: Record<string, number[]> = {};
  for (const [path, ...steps] of [...FLOWS, ...FLOWS, ...FLOWS]) {
    const page = await openWhenIdle(site, path);
    for (const step of steps) {
      for (const [name, time] of Object.entries(await runStep(page, step))) (times[name] ??= []).push(time);
    }
    await page.close();
  }
  return Object.fromEntries(Object.entries(times).map(([name, list]) => [name, middle(list)]));
}

async function measureChanges(site: Site): Promise<Measures> {
  const page = await openWhenIdle(site, '/action/addBottlesActionSearch');
  const bottles = await page.evaluate((iWine) => probe.findBottles(iWine), I_WINE);
  await page.evaluate(() => probe.fillQueue(100));
  await page.evaluate((name) => probe.waitUntilVisible(name), testViewActionQueueButton);
  const { response } = await page.evaluate((button) => probe.follow(button), testViewActionQueueButton);
  await page.evaluate((name) => probe.waitUntilVisible(name), testFooterPrimaryButton);
  await page.waitForTimeout(PAUSE_MS);
  const sending = await page.evaluate((button) => probe.sendQueue(button), testFooterPrimaryButton);
  // The app leaves the queue once it is sent, which would cancel the next `goto`.
  await page.getByTestId(testFooterPrimaryButton).waitFor({ state: 'hidden' });
  await page.waitForTimeout(PAUSE_MS);

  const consumptions: number[] = [];
  for (const bottle of bottles.slice(0, ROUNDS.length)) {
    await page.goto(`${site.url}/bottles/consumeBottles?wineId=${I_WINE}&iBottles=${bottle}`);
    await page.evaluate((name) => probe.waitUntilVisible(name), testConsumeBottlesSubmitButton);
    await page.waitForTimeout(PAUSE_MS);
    consumptions.push(await timeOpening(page, testConsumeBottlesSubmitButton, 'What did you think?'));
  }
  await page.close();
  return {
    'first response of the queue': response,
    'a queue of 100 sent': sending,
    'from "Consume" to the next sheet': middle(consumptions),
  };
}

type Suite = { measure: (site: Site) => Promise<Measures>; slowdown?: number };

/**
 * Without `bottles`, the member has those of the starting data. With `areBottlesCached`, the service stores that many,
 * and can change them. Otherwise it only sends them.
 */
async function measureBrowser(app: string, bottles: number | undefined, suites: Suite[], areBottlesCached = false) {
  const service = createService({ app, bottles: areBottlesCached ? bottles : undefined });
  if (bottles && !areBottlesCached) {
    // Faster to serialize than stored bottles, and of more wines.
    const collection = JSON.stringify({ Summary: {}, Results: createRows(bottles) });
    service.addHook('preValidation', async ({ url }, reply) =>
      url === '/api/my/wines' ? reply.type('application/json').send(collection) : undefined,
    );
  }
  // Members load the app from a web server that compresses it.
  service.addHook('onSend', async (_, reply, payload) => {
    if (!(payload instanceof Buffer)) return payload;
    void reply.header('Content-Encoding', 'gzip');
    return gzipSync(payload);
  });
  const url = await service.listen({ port: 0, host: '127.0.0.1' });

  // A persistent profile, so that the app is cached, as it is for returning members.
  const profile = await mkdtemp(join(tmpdir(), 'bench-'));
  const { channel, launchOptions, viewport } = browserTests.use!;
  const context = await chromium.launchPersistentContext(profile, { channel, viewport, ...launchOptions });
  try {
    const { outputFiles } = await build({ entryPoints: [join(__dirname, 'probe.ts')], bundle: true, write: false });
    await context.addInitScript({ content: outputFiles[0]!.text });
    const site = { context, url: url.replace('127.0.0.1', 'localhost') };
    await signIn(site);
    for (const { measure, slowdown = 1 } of suites) {
      const slowed = { ...site, slowdown };
      const fixed = await timeFixedWork(slowed);
      for (const [name, milliseconds] of Object.entries(await measure(slowed))) {
        const conditions = ['browser', bottles && ` ${bottles}`, slowdown > 1 && `, ${slowdown} times slower`];
        const label = `${conditions.filter(Boolean).join('')}: ${name}`;
        console.log(JSON.stringify({ measure: label, milliseconds, quotient: milliseconds / fixed }));
      }
    }
  } finally {
    await context.close();
    await service.close();
    await rm(profile, { recursive: true });
  }
}

const PHONE = 4;

async function main() {
  const app = process.argv[2]!;
  await measureBrowser(app, undefined, [{ measure: measureScreens }]);
  await measureBrowser(app, 5_000, [{ measure: measureChange }, { measure: measureTyping }]);
  await measureBrowser(app, 20_000, [
    { measure: measureFirstList },
    { measure: measureTyping },
    { measure: measureScrolling },
    { measure: measureResponse, slowdown: PHONE },
    { measure: measurePresses, slowdown: PHONE },
    { measure: measureSwipe, slowdown: PHONE },
  ]);
  await measureBrowser(
    app,
    5_000,
    [
      { measure: measureSummary },
      { measure: measureSummary, slowdown: PHONE },
      { measure: measureMoments, slowdown: PHONE },
      { measure: measureChanges, slowdown: PHONE },
    ],
    true,
  );
}

void main();
