import { BRACKENFOLD } from '../service/data/catalogue';
import { expect, test } from './support/test';

declare global {
  interface Window {
    /** Layout shifts of visible content: the distance and the text. */
    moves: string[];
  }
}

type Shift = PerformanceEntry & {
  sources: { node?: Node; previousRect: DOMRectReadOnly; currentRect: DOMRectReadOnly }[];
};

const MIN_SHIFT = 4;

/** Makes responses arrive at different times, and out of order. */
const DELAYS_MS = [900, 300, 1500, 600, 1200];

for (const path of [
  '/addTastingNote',
  '/bottles/addBottles',
  '/bottles/consumeBottles',
  '/wine/compareVintage',
  '/wine/myValuationLegacy',
  '/wine/privateNote',
]) {
  test(`has no layout shifts while ${path} loads`, async ({ page, signIn }) => {
    await signIn();
    await page.addInitScript((minShift) => {
      window.moves = [];
      new PerformanceObserver((list) => {
        for (const { sources } of list.getEntries() as Shift[]) {
          for (const { node, previousRect, currentRect } of sources) {
            const distance = currentRect.y - previousRect.y;
            // Content that appears or disappears has an empty rect before or after. The `<noscript>` text is outside
            // the root.
            const isVisible =
              previousRect.height && currentRect.height && document.getElementById('root')?.contains(node!);
            if (isVisible && Math.abs(distance) > minShift) window.moves.push(`${distance}: ${node?.textContent}`);
          }
        }
      }).observe({ type: 'layout-shift', buffered: true });
    }, MIN_SHIFT);
    let count = 0;
    await page.route('**/api/**', async (route) => {
      const delay = DELAYS_MS[count++ % DELAYS_MS.length];
      await new Promise((resolve) => setTimeout(resolve, delay));
      await route.continue();
    });
    await page.goto(`${path}?wineId=${BRACKENFOLD}&iWine=${BRACKENFOLD}`);
    await expect(page.getByText('Brackenfold Estate').last()).toBeVisible();
    await page.waitForLoadState('networkidle');
    expect(await page.evaluate(() => window.moves)).toEqual([]);
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  });
}
