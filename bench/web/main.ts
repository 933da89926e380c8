import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type BrowserContext, type Page } from '@playwright/test';
import { build } from 'esbuild';

import browserTests from '../../playwright.config';
import { createService } from '../../service/createService';
import { PASSWORD } from '../../service/data/members';
import {
  testCollectionWinesSectionList,
  testContinueButton,
  testEmailInput,
  testPasswordInput,
  testSearchInput,
  testShowCellarSearchButton,
  testSignInButton,
} from '../../src/constants/testIds';
import { createRows } from '../dataCore/createRows';
import type { Probe } from './probe';

/** On the home screen: how many bottles there are. */
const COUNTS = 'cellar-section-list-header';
const CARD = 'collection-wine-';
const ROUNDS = [1, 2, 3, 4, 5];

declare const probe: Probe;

type Measures = Record<string, number>;
type Site = { context: BrowserContext; address: string };

/** The best of several rounds: the others tell what else the machine did. */
async function best(measure: (round: number) => Promise<number>): Promise<number> {
  let shortest = Infinity;
  for (const round of ROUNDS) shortest = Math.min(shortest, await measure(round));
  return shortest;
}

/** A new window takes a moment to settle, which is no part of the app's start. */
async function openWindow({ context }: Site) {
  const page = await context.newPage();
  await page.waitForTimeout(500);
  return page;
}

/** Until the answers of the service have arrived and are stored. */
async function settle(page: Page) {
  await page.waitForLoadState('networkidle');
  await page.evaluate(() => probe.waitUntilStored());
}

/** Leaves the member's bottles on the device. Resolves with the time of the work by which all others are divided. */
async function signIn(site: Site): Promise<number> {
  const page = await openWindow(site);
  await page.goto(site.address);
  await page.getByTestId(testSignInButton).click();
  await page.getByTestId(testEmailInput).fill('hollisvane');
  await page.getByTestId(testPasswordInput).fill(PASSWORD);
  await page.getByTestId(testContinueButton).click();
  await page.getByTestId(COUNTS).waitFor();
  await settle(page);
  const fixed = await page.evaluate(() => probe.timeFixedWork());
  await page.close();
  return fixed;
}

const timeStart = (site: Site, path: string, sight: string, prepare?: (page: Page) => Promise<unknown>) =>
  best(async () => {
    const page = await openWindow(site);
    await prepare?.(page);
    await page.goto(site.address + path, { waitUntil: 'commit' });
    const milliseconds = await page.evaluate((testId) => probe.waitForSight(testId), sight);
    await page.close();
    return milliseconds;
  });

async function forgetFiles(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.clearBrowserCache');
}

const measureStart = async (site: Site): Promise<Measures> => ({
  'start, home tab': await timeStart(site, '/', COUNTS),
  'start, home tab, after an update': await timeStart(site, '/', COUNTS, forgetFiles),
  'start, list of wines': await timeStart(site, '/scope', CARD),
});

async function measureChange(site: Site): Promise<Measures> {
  const page = await openWindow(site);
  await page.goto(site.address);
  await settle(page);
  const change = await best((round) => page.evaluate((bin) => probe.moveBottle(bin), `Z${round}`));
  await page.close();
  return { 'one bottle changed and stored': change };
}

async function openList(site: Site) {
  const page = await openWindow(site);
  await page.goto(`${site.address}/scope`);
  await settle(page);
  return page;
}

async function measureTyping(site: Site): Promise<Measures> {
  const page = await openList(site);
  await page.getByTestId(testShowCellarSearchButton).click();
  const field = page.getByTestId(testSearchInput);
  const key = await best(async () => {
    await field.fill('');
    await page.waitForTimeout(500);
    const slowest = page.evaluate((testId) => probe.waitForText(testId, 'mar'), testSearchInput);
    await field.pressSequentially('mar', { delay: 120 });
    return slowest;
  });
  await page.close();
  return { 'slowest of three typed keys on the screen': key };
}

async function measureScrolling(site: Site): Promise<Measures> {
  const page = await openList(site);
  const ids = { list: testCollectionWinesSectionList, row: CARD };
  const blank = await best(() =>
    page.evaluate(({ list, row }) => probe.scroll(list, row).then((run) => run.blank), ids),
  );
  const frame = await best(() =>
    page.evaluate(({ list, row }) => probe.scroll(list, row).then((run) => run.frame), ids),
  );
  const jump = await best((round) =>
    page.evaluate(({ list, row, place }) => probe.jump(list, row, place), { ...ids, place: ((round * 3) % 8) / 8 }),
  );
  await page.close();
  return {
    'a frame at 30,000 points a second': frame,
    'blank rows in two seconds of it': blank,
    'jump to another section': jump,
  };
}

async function measureBrowser(bottles: number, suites: ((site: Site) => Promise<Measures>)[]) {
  const service = createService({ app: 'dist-web' });
  // The service's own bottles are of few wines, and its answer takes long to write.
  const collection = JSON.stringify({ Summary: {}, Results: createRows(bottles) });
  service.addHook('preValidation', async ({ url }, reply) =>
    url === '/api/my/wines' ? reply.type('application/json').send(collection) : undefined,
  );
  const address = await service.listen({ port: 0, host: '127.0.0.1' });

  // A member's browser knows the app from the last visit.
  const profile = await mkdtemp(join(tmpdir(), 'bench-'));
  const { channel, launchOptions, viewport } = browserTests.use!;
  const context = await chromium.launchPersistentContext(profile, { channel, viewport, ...launchOptions });
  try {
    const { outputFiles } = await build({ entryPoints: [join(__dirname, 'probe.ts')], bundle: true, write: false });
    await context.addInitScript({ content: outputFiles[0]!.text });
    const site = { context, address: address.replace('127.0.0.1', 'localhost') };
    const fixed = await signIn(site);
    const results = [];
    for (const measure of suites) {
      for (const [name, milliseconds] of Object.entries(await measure(site))) {
        results.push({ measure: `browser ${bottles}: ${name}`, milliseconds, quotient: milliseconds / fixed });
      }
    }
    return results;
  } finally {
    await context.close();
    await service.close();
    await rm(profile, { recursive: true });
  }
}

async function main() {
  const results = [
    ...(await measureBrowser(5_000, [measureStart, measureChange, measureTyping])),
    ...(await measureBrowser(20_000, [measureTyping, measureScrolling])),
  ];
  console.log(JSON.stringify(results));
}

void main();
