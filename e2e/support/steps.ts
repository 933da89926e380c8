import { expect, type Page } from '@playwright/test';

import { testWineActionMenu } from '../../src/constants/testIds';

type Photo = string | { name: string; mimeType: string; buffer: Buffer };

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

/** The message of an earlier attempt may still be visible beside it. */
export const expectMessage = (page: Page, text: string) => expect(page.getByText(text).first()).toBeVisible();

/** By keyboard, because the mouse could miss it: rows that have just become visible move once they are measured. */
export const openWineMenu = (page: Page, iWine: number) => page.getByTestId(testWineActionMenu(iWine)).press('Enter');

/** Searches the member's own bottles for one wine. Waits, because a press on a row that still moves would be lost. */
export async function findOwnWine(page: Page, text: string) {
  await page.getByRole('searchbox').last().fill(text);
  await expect(page.getByRole('button', { name: 'Select bottle' })).toHaveCount(1);
}

/** These browsers have no camera: members choose a photo where they could take one. */
export async function choosePhoto(page: Page, button: string, photo: Photo = 'docs/app.png') {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).click();
  await (await chooser).setFiles(photo);
}

/** Opens one of the collection's cards, which are in a row on the home screen. */
export const openCard = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`link \\d of 5 to ${name}`) }).click();

/** The service handles the next requests to this URL, but their responses are lost. */
export const dropResponse = (page: Page, url: string, times = 1) =>
  page.route(
    url,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times },
  );

/** The service rejects the next request to this URL, and may name the field that is wrong. */
export const rejectNext = (page: Page, url: string, reason?: { param: string; msg: string }) =>
  page.route(
    url,
    (route) =>
      route.fulfill({ status: 400, json: { error: 'bad_request', ...(reason && { error_data: { 0: reason } }) } }),
    { times: 1 },
  );
