import type { Page } from '@playwright/test';

import type { BottleResponse } from '../../src/api/records/bottle';
import type { WineReview } from '../../src/api/records/note';
import { BottleState } from '../../src/constants/bottles';
import {
  testAcceptDeliveryActionSearchScreen,
  testAddBottlesActionSearchScreen,
  testAddBottlesScreen,
  testBottleBinInput,
  testBottleCostInput,
  testBottleLocationInput,
  testBottleStatusInput,
  testCollectionTab,
  testCollectionWine,
  testConsumeBottlesButton,
  testConsumeBottlesSubmitButton,
  testProfileTab,
  testReviewNoteInput,
  testReviewRatingInput,
  testSelectableListItem,
  testShowCellarSearchButton,
  testStickyFormSubmitButton,
  testViewInCellarButton,
} from '../../src/constants/testIds';
import { expectMessage, findOwnWine, press } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 182017;
const TITLE = '2017 Roe Hill Cabernet Sauvignon';
const PRODUCT_CODE = '0200000182017';

async function showToCamera(page: Page, text: string) {
  await page.locator('video').waitFor();
  await page.evaluate((code) => {
    const { sendCodes } = globalThis as unknown as { sendCodes: (codes: object[]) => void };
    const x = document.querySelector('video')!.clientHeight / 2;
    sendCodes([{ text: code, type: 'ean13', bounds: { origin: { x, y: 0 }, size: { width: 0, height: 0 } } }]);
  }, text);
}

async function choose(page: Page, field: string, option: string) {
  await page.getByTestId(field).click();
  await page.getByTestId(`${testSelectableListItem}-${option}`).click();
}

/** Leaves the search, then the task. */
async function leaveSearch(page: Page) {
  await press(page, 'Cancel');
  await press(page, 'go back');
}

test('adds a scanned case, accepts its delivery, finds it, consumes a bottle, and sees a comment on the review', async ({
  page,
  signIn,
  readService,
  sendAs,
}) => {
  await signIn();
  await page.goto('/');
  await press(page, 'Add Bottles');
  await press(page, 'Barcode Scan');
  await showToCamera(page, PRODUCT_CODE);
  await page.getByTestId(testAddBottlesActionSearchScreen).getByLabel('Select wine').click();
  await press(page, '2017');
  await expect(page.getByTestId(testAddBottlesScreen)).toContainText(TITLE);
  await page.getByRole('textbox', { name: 'Quantity', exact: true }).fill('12');
  await choose(page, testBottleStatusInput, 'Pending Delivery');
  await page.getByTestId(testBottleCostInput).fill('31.50');
  await page.getByTestId(testStickyFormSubmitButton).click();
  await expectMessage(page, 'You added 12 bottles.');
  await leaveSearch(page);
  await expect(page.getByRole('button', { name: 'link 2 of 5 to Pending, 39 Bottles' })).toBeVisible();

  await press(page, 'Accept Delivery');
  await findOwnWine(page, 'roe hill');
  await page.getByTestId(testAcceptDeliveryActionSearchScreen).getByText('12 Bottles Pending (750ml)').click();
  await choose(page, testBottleLocationInput, 'Wine fridge');
  await page.getByTestId(testBottleBinInput).click();
  await page.getByPlaceholder('Search for or create a new option...').fill('Drawer 3');
  await page.getByTestId(`${testSelectableListItem}-Drawer 3`).click();
  await page.getByTestId(testStickyFormSubmitButton).click();
  await expectMessage(page, 'You accepted delivery of 12 bottles.');
  await leaveSearch(page);

  await page.getByTestId(testCollectionTab).click();
  await page.getByTestId(testViewInCellarButton).click();
  await page.getByTestId(testShowCellarSearchButton).click();
  await page.keyboard.type('roe hill');
  const card = page.getByTestId(testCollectionWine(I_WINE));
  await expect(card).toContainText('12 Bottles (750ml)');
  await expect(card).toContainText('Wine fridge (Drawer 3)');

  await card.click();
  await page.getByTestId(testConsumeBottlesButton).click();
  await page.getByTestId(testConsumeBottlesSubmitButton).click();
  await page.getByText('Add a Public Review').click();
  await page.getByTestId(testReviewRatingInput).fill('93');
  await page.getByTestId(testReviewNoteInput).fill('Cedar and dark plum.');
  await press(page, 'Submit');
  await press(page, 'Done');
  await expect(
    page.getByRole('button', { name: /11 Bottles \(750ml\), In Stock, Wine fridge \(Drawer 3\)/ }),
  ).toBeVisible();

  const [review] = await readService<WineReview[]>(`/wines/${I_WINE}/notes?my=true`);
  expect(review).toMatchObject({ Rating: 93, TastingNotes: 'Cedar and dark plum.' });
  const comment = { comment: 'Save one for me!', helpful: 0 };
  await sendAs('mirelda', `/wines/${I_WINE}/notes/${review!.iNote}/comment`, comment);
  await page.goBack();
  await page.getByTestId(testProfileTab).click();
  await page.getByRole('button', { name: /^Reviews\s*58$/ }).click();
  await page.getByText('Cedar and dark plum.').click();
  await expect(page.getByText('Save one for me!')).toBeVisible();

  const bottles = await readService<BottleResponse[]>(`/bottles/wine/${I_WINE}`);
  expect(bottles).toHaveLength(11);
  for (const bottle of bottles) {
    expect(bottle).toMatchObject({
      BottleState: BottleState.IN_MY_CELLAR,
      Location: 'Wine fridge',
      Bin: 'Drawer 3',
      BottleCost: 31.5,
    });
  }
});
