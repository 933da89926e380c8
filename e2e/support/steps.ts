import { expect, type Page } from '@playwright/test';

import { testWineActionMenu } from '../../src/constants/testIds';

type Photo = string | { name: string; mimeType: string; buffer: Buffer };

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

/** That of an earlier try may still stand beside it. */
export const expectMessage = (page: Page, text: string) => expect(page.getByText(text).first()).toBeVisible();

/** By keyboard: the mouse could miss it, since rows that have just come into sight move once they are measured. */
export const openWineMenu = (page: Page, iWine: number) => page.getByTestId(testWineActionMenu(iWine)).press('Enter');

/** Searches the member's own bottles for one wine. A press would be lost on a row that has yet to move to its place. */
export async function findOwnWine(page: Page, text: string) {
  await page.getByRole('searchbox').last().fill(text);
  await expect(page.getByRole('button', { name: 'Select bottle' })).toHaveCount(1);
}

/** These browsers have no camera: the member chooses a photo wherever they could take one. */
export async function choosePhoto(page: Page, button: string, photo: Photo = 'docs/app.png') {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).click();
  await (await chooser).setFiles(photo);
}

/** Of the collection's cards on the home screen, which show one after the other. */
export const openCard = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`link \\d of 5 to ${name}`) }).click();

/** The service carries out the next requests to this address, but the connection breaks before it can say so. */
export const loseResponse = (page: Page, address: string, times = 1) =>
  page.route(
    address,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times },
  );

/** The service refuses the next request to this address, and may name the field that it objects to. */
export const refuseNext = (page: Page, address: string, reason?: { param: string; msg: string }) =>
  page.route(
    address,
    (route) =>
      route.fulfill({ status: 400, json: { error: 'bad_request', ...(reason && { error_data: { 0: reason } }) } }),
    { times: 1 },
  );
