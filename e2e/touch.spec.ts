import type { Page } from '@playwright/test';

import { expect, test } from './support/test';

test.use({ hasTouch: true, isMobile: true });

test.beforeEach(({ signIn }) => signIn());

type TouchPoint = { x: number; y: number; id: number };

async function createTouch(page: Page) {
  const session = await page.context().newCDPSession(page);
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: TouchPoint[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
}

test('keeps a dragged tab page in place until the touch ends', async ({ page }) => {
  await page.goto('/wine/details?wineId=112015');
  const heading = page.getByText('My Bottles', { exact: true });
  await heading.waitFor();
  const touch = await createTouch(page);
  await touch('touchStart', { x: 380, y: 600, id: 0 });
  for (const x of [300, 200, 100]) await touch('touchMove', { x, y: 600, id: 0 });
  await expect.poll(async () => (await heading.boundingBox())!.x).toBeLessThan(-200);
  const box = await heading.boundingBox();
  await page.waitForTimeout(500);
  expect(await heading.boundingBox()).toEqual(box);

  await touch('touchEnd');
  await expect(page.getByRole('tab', { name: 'Reviews' })).toHaveAttribute('aria-selected', 'true');
});

test('keeps the score and the typed text when a touch scrolls the form over the slider', async ({ page }) => {
  await page.setViewportSize({ width: 412, height: 560 });
  await page.goto('/addTastingNote?wineId=112015');
  const slider = page.getByRole('slider');
  const box = page.getByRole('textbox', { name: 'Your Score' });
  await box.fill('95');
  const score = await slider.getAttribute('aria-valuenow');
  const { x, y, width } = (await slider.boundingBox())!;
  const touch = await createTouch(page);
  const finger = { x: x + width / 2, y: y + 20, id: 0 };
  await touch('touchStart', finger);
  for (const distance of [30, 60, 90, 120]) await touch('touchMove', { ...finger, y: finger.y - distance });
  await expect.poll(async () => (await slider.boundingBox())!.y).toBeLessThan(y - 50);
  await touch('touchEnd');
  await expect(slider).toHaveAttribute('aria-valuenow', score!);
  await expect(box).toHaveValue('95');
});

test('scrolls a long text in a sheet back to its beginning', async ({ page }) => {
  await page.goto('/reportAnIssue');
  const field = page.getByRole('dialog').getByRole('textbox');
  await field.fill('line\n'.repeat(40));
  await field.evaluate((element) => (element.scrollTop = 200));
  const { x, y } = (await field.boundingBox())!;
  const touch = await createTouch(page);
  for (const distance of [0, 20, 40, 60, 80, 100]) {
    await touch(distance ? 'touchMove' : 'touchStart', { x: x + 100, y: y + 20 + distance, id: 0 });
  }
  await touch('touchEnd');
  await expect.poll(() => field.evaluate((element) => element.scrollTop)).toBeLessThan(150);
});
