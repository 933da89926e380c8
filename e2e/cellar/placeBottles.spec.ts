import type { Page } from '@playwright/test';

import type { BottleResponse } from '../../src/api/records/bottle';
import { BottleState } from '../../src/constants/bottles';
import {
  testAcceptDeliveryScreen,
  testBottleBinInput,
  testBottleLocationInput,
  testBottleNoteInput,
  testRelocateBottlesScreen,
  testSelectableListItem,
  testStickyFormSubmitButton,
} from '../../src/constants/testIds';
import { expectMessage, dropResponse, rejectNext } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 112015;
const BOTTLES = `/bottles/wine/${I_WINE}`;

const submit = (page: Page) => page.getByTestId(testStickyFormSubmitButton).click();
async function choose(page: Page, field: string, name: string) {
  await page.getByTestId(field).click();
  await page.getByTestId(`${testSelectableListItem}-${name}`).click();
}

test('accepts a delivery after a rejected request and a lost response', async ({ page, signIn, readService }) => {
  const before = await readService<BottleResponse[]>(BOTTLES);
  const pending = before.filter((bottle) => bottle.BottleState === BottleState.PENDING).map(({ iBottle }) => iBottle);
  await signIn();
  await page.goto(`/bottles/acceptDelivery?wineId=${I_WINE}&bottleIds=${pending.join()}`);
  await expect(page.getByTestId(testAcceptDeliveryScreen)).toContainText(`${pending.length} Bottles Pending`);
  await choose(page, testBottleLocationInput, 'Wine fridge');
  await page.getByTestId(testBottleNoteInput).fill('Torn label');
  await rejectNext(page, '**/api/bottles/bulk', { param: 'location', msg: 'The fridge is full.' });
  await submit(page);
  await expectMessage(page, 'The fridge is full.');
  await dropResponse(page, '**/api/bottles/bulk');
  await submit(page);

  await expectMessage(page, `You accepted delivery of ${pending.length} bottles.`);
  const after = await readService<BottleResponse[]>(BOTTLES);
  for (const iBottle of pending) {
    expect(after.find((bottle) => bottle.iBottle === iBottle)).toMatchObject({
      BottleNote: 'Torn label',
      BottleState: BottleState.IN_MY_CELLAR,
      Location: 'Wine fridge',
    });
  }
});

test('moves bottles in several locations to the same bin, and keeps their locations', async ({
  page,
  signIn,
  readService,
}) => {
  const readPlaces = async () =>
    (await readService<BottleResponse[]>(BOTTLES))
      .filter((bottle) => bottle.BottleState === BottleState.IN_MY_CELLAR)
      .map(({ iBottle, Location, Bin }) => ({ iBottle, Location, Bin }));
  const before = await readPlaces();
  await signIn();
  const ids = before.map(({ iBottle }) => iBottle).join();
  await page.goto(`/bottles/relocateBottles?wineId=${I_WINE}&bottleIds=${ids}&source=cellar`);
  await expect(page.getByTestId(testRelocateBottlesScreen)).toContainText('Make a selection');
  await page.getByText('Make a selection').click();
  await page.getByText('Select All', { exact: true }).click();
  await page.getByText('Done', { exact: true }).click();
  await choose(page, testBottleBinInput, 'Top shelf');
  // Each location has its own request: only one of them loses its response.
  await dropResponse(page, '**/api/bottles/relocate');
  await submit(page);

  await expectMessage(page, `You relocated ${before.length} bottles.`);
  expect(await readPlaces()).toEqual(before.map((bottle) => ({ ...bottle, Bin: 'Top shelf' })));
});
