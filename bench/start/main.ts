import { join } from 'node:path';

import { chromium, type Page } from '@playwright/test';
import { build } from 'esbuild';

import { createService } from '../../service/createService';
import { PASSWORD } from '../../service/data/members';
import { testContinueButton, testEmailInput, testPasswordInput, testSignInButton } from '../../src/constants/testIds';
import browserTests from '../../playwright.config';

const BOTTLES = 5000;
const ROUNDS = 9;
/** The counts of the loaded bottles, on the home screen. */
const COUNTS = 'cellar-section-list-header';

const noteWhenUsable = `(function look() {
  if (document.querySelector('[data-testid=${COUNTS}]')?.checkVisibility()) window.usableAt = performance.now();
  else requestAnimationFrame(look);
})()`;

async function signIn(page: Page) {
  await page.getByTestId(testSignInButton).click();
  await page.getByTestId(testEmailInput).fill('hollisvane');
  await page.getByTestId(testPasswordInput).fill(PASSWORD);
  await page.getByTestId(testContinueButton).click();
  await page.getByTestId(COUNTS).waitFor();
  // Until everything is stored.
  await page.waitForTimeout(5000);
}

/** Times the work by which all measured times are divided, in this browser. */
async function timeFixedWork(page: Page) {
  const contents = `import { timeRepeated } from './clock'; import { fixedWork } from './fixedWork';
    window.fixed = timeRepeated(fixedWork);`;
  const stdin = { contents, resolveDir: join(__dirname, '../dataCore') };
  const { outputFiles } = await build({ stdin, bundle: true, write: false });
  await page.evaluate(outputFiles[0]!.text);
  return page.evaluate<number>('window.fixed');
}

async function main() {
  const service = createService({ app: 'dist-web', bottles: BOTTLES });
  const address = await service.listen({ port: 0, host: '127.0.0.1' });
  const { channel, launchOptions, viewport } = browserTests.use!;
  const browser = await chromium.launch({ channel, ...launchOptions });
  const context = await browser.newContext({ viewport });

  const first = await context.newPage();
  await first.goto(address);
  await signIn(first);
  const fixed = await timeFixedWork(first);
  await first.close();

  let milliseconds = Infinity;
  for (let round = 0; round < ROUNDS; round++) {
    const page = await context.newPage();
    await page.addInitScript(noteWhenUsable);
    await page.goto(address);
    const usableAt = await page.waitForFunction<number>('window.usableAt');
    milliseconds = Math.min(milliseconds, await usableAt.jsonValue());
    await page.close();
  }
  await browser.close();
  await service.close();
  console.log(JSON.stringify({ measure: `browser ${BOTTLES}: start`, milliseconds, quotient: milliseconds / fixed }));
}

void main();
