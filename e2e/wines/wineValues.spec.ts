import type { WineDrinkDates, WineValuations } from '../../src/api/records/wine';
import {
  testBottomSheetFooterButton,
  testCollectionWine,
  testDrinkingWindowEndInput,
  testDrinkingWindowStartInput,
  testMyValuationInput,
} from '../../src/constants/testIds';
import { expectMessage, openCard } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 112015;

test('shows a new drinking window and value on the wine page and in the collection', async ({
  page,
  signIn,
  readService,
}) => {
  await signIn();
  await page.goto('/');
  await openCard(page, 'In Cellar');
  await page.getByTestId(testCollectionWine(I_WINE)).click();
  const submit = page.getByTestId(testBottomSheetFooterButton);

  await page.getByRole('button', { name: 'edit your drinking window' }).click();
  await page.getByTestId(testDrinkingWindowStartInput).fill('2014');
  await expectMessage(page, 'Must be ≥ 2015');
  await page.getByTestId(testDrinkingWindowStartInput).fill('2027');
  await page.getByTestId(testDrinkingWindowEndInput).fill('2033');
  await submit.click();
  // On the banner and on its card.
  await expect(page.getByText('2027-2033', { exact: true })).toHaveCount(2);

  // While a sheet is closing, a press can't open another one.
  await expect(submit).toBeHidden();
  await page.getByRole('button', { name: 'edit your value' }).click();
  const value = page.getByTestId(testMyValuationInput('750ml'));
  await value.fill('1,234');
  await expectMessage(page, 'Entered values must be valid currency');
  await value.fill('145,5');
  await submit.click();
  await expect(page.getByText('$145.50', { exact: true })).toHaveCount(2);

  const { DrinkDates } = await readService<WineDrinkDates>(`/wines/${I_WINE}/dates`);
  expect(DrinkDates.MY).toMatchObject({ BeginConsume: 2027, EndConsume: 2033 });
  const { valuations } = await readService<WineValuations>(`/wines/${I_WINE}/valuation`);
  expect(valuations.map(({ Size, Valuation }) => [Size, Valuation])).toEqual([
    ['750ml', 145.5],
    ['1.5L', 260],
  ]);

  await page.goBack();
  await expect(page.getByText(/2027-2033/)).toBeVisible();
  await expect(page.getByText(/\$146 Value/)).toBeVisible();
});
