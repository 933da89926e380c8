import type { Page } from '@playwright/test';

import { choosePhoto, expectMessage } from '../support/steps';
import { expect, test } from '../support/test';

/** Alternating bars and spaces, "w" for a wide one. */
const CODE_39: Record<string, string> = { '*': 'nwnnwnwnn', '0': 'nnnwwnwnn', '1': 'wnnwnnnnw' };

/** Returns a picture with the text as a Code 39 barcode. */
async function drawCode(page: Page, text: string) {
  const widths = [...`*${text}*`].flatMap((sign) => [...`${CODE_39[sign]}n`].map((width) => (width === 'w' ? 9 : 3)));
  const url = await page.evaluate((bars) => {
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: 900, height: 400 });
    const context = canvas.getContext('2d')!;
    context.fillStyle = 'white';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.fillStyle = 'black';
    let x = 60;
    bars.forEach((width, index) => {
      if (index % 2 === 0) context.fillRect(x, 100, width, 200);
      x += width;
    });
    return canvas.toDataURL('image/png');
  }, widths);
  return { name: 'code.png', mimeType: 'image/png', buffer: Buffer.from(url.split(',')[1]!, 'base64') };
}

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await page.goto('/search');
  await page.getByRole('button', { name: 'camera search' }).click();
});

test('opens the bottle whose barcode is on a photo, and returns to the search', async ({ page }) => {
  await page.getByRole('button', { name: 'Barcode' }).click();
  await choosePhoto(page, 'Choose Photo');
  await expectMessage(page, 'No code was found on this photo.');
  // Buttons are debounced for 1.5 seconds. Members take longer to choose a photo.
  await page.waitForTimeout(1500);
  await choosePhoto(page, 'Choose Photo', await drawCode(page, '0000010001'));
  await page.waitForURL('**/bottles/bottleDetails?*bottleIds=10001*');
  await page.goBack();
  await page.waitForURL(/\/search\b/);
  await expect(page.getByRole('button', { name: 'camera search' })).toBeVisible();
});

test('accepts a press before the app knows that there is no camera', async ({ page }) => {
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () =>
      new Promise((_, fail) => setTimeout(() => fail(new DOMException('', 'NotFoundError')), 2500));
  });
  await page.reload();
  await choosePhoto(page, 'take picture');
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeVisible();
});

test('finds the wine whose label is on a photo', async ({ page }) => {
  await choosePhoto(page, 'take picture', await drawCode(page, '0'));
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.waitForURL('**/wine/detailsRedesign?wineId=112015');
  await page.goBack();
  await expect(page.getByText('Brackenfold Estate').first()).toBeVisible();
});
