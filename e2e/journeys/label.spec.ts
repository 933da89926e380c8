import type { BottleResponse } from '../../src/api/records/bottle';
import type { LabelCapture } from '../../src/api/records/labelCapture';
import {
  testAddBotlesButton,
  testBottleCostInput,
  testHomeTab,
  testStickyFormSubmitButton,
  testWineDetailsScreen,
} from '../../src/constants/testIds';
import { choosePhoto, expectMessage, press } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 112015;
const BOTTLES = `/bottles/wine/${I_WINE}`;

test('finds a wine by a photo of its label, opens its reviews and offers, and adds a bottle', async ({
  page,
  context,
  signIn,
  readService,
}) => {
  const before = await readService<BottleResponse[]>(BOTTLES);
  await signIn();
  await page.goto('/');
  await press(page, 'Label Search');
  await press(page, 'Got it');
  await choosePhoto(page, 'take picture');
  await press(page, 'Confirm');
  await expectMessage(page, 'Is this the right wine?');
  await press(page, 'Yes');
  await expectMessage(page, 'Thanks for your feedback!');

  const wine = page.getByTestId(testWineDetailsScreen);
  await wine.getByText(/^Opened for Imke’s birthday/).click();
  await expect(page.getByText('3 Comments')).toBeVisible();
  await press(page, 'go back');
  await wine.getByText('Velloway Guide').click();
  await expect(page.getByText('Ansel Grove')).toBeInViewport();
  await expect(page.getByText('Manage Subscriptions')).not.toBeInViewport();
  await press(page, 'go back');

  await press(page, 'more options');
  const [shop] = await Promise.all([context.waitForEvent('page'), page.getByText('Where to Buy').click()]);
  await expect(shop.getByRole('heading', { name: `offers/${I_WINE}` })).toBeVisible();
  await shop.close();

  // The buttons reappear on scrolling up.
  await wine.hover();
  await page.mouse.wheel(0, -3000);
  await page.getByTestId(testAddBotlesButton).click();
  await page.getByTestId(testBottleCostInput).fill('29');
  await page.getByTestId(testStickyFormSubmitButton).click();
  await expectMessage(page, 'You added 1 bottle.');
  await expect(page.getByRole('button', { name: '8 In Stock' })).toBeVisible();
  await press(page, 'go back');
  await page.getByTestId(testHomeTab).click();
  await expect(page.getByRole('button', { name: 'link 1 of 5 to In Cellar, 242 Bottles' })).toBeVisible();

  const existing = before.map(({ iBottle }) => iBottle);
  const added = (await readService<BottleResponse[]>(BOTTLES)).filter(({ iBottle }) => !existing.includes(iBottle));
  expect(added).toEqual([expect.objectContaining({ BottleCost: 29, Location: 'Cellar' })]);
  const captures = await readService<{ Results: LabelCapture[] }>('/my/activity/labelsearches?offset=0&limit=1');
  expect(captures.Results).toEqual([expect.objectContaining({ iWine: I_WINE })]);
});
