import { expect, type Page } from '@playwright/test';

type Photo = string | { name: string; mimeType: string; buffer: Buffer };

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

/** It stands in the page a second time, for screen readers. */
export const expectMessage = (page: Page, text: string) => expect(page.getByText(text).first()).toBeVisible();

/** These browsers have no camera: the member chooses a photo wherever they could take one. */
export async function choosePhoto(page: Page, button: string, photo: Photo = 'docs/app.png') {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).click();
  await (await chooser).setFiles(photo);
}
