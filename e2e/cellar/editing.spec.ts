import type { BottleResponse } from '../../src/api/records/bottle';
import type { WinePurchasesResponse } from '../../src/api/records/purchase';
import { BottleState, ConsumptionTypeKey } from '../../src/constants/bottles';
import { testBottleNoteInput, testEditBottlesScreen, testStickyFormSubmitButton } from '../../src/constants/testIds';
import { expectMessage, dropResponse, openCard, openWineMenu } from '../support/steps';
import { expect, test } from '../support/test';

const I_WINE = 112015;
/** Bottles from two purchases and five places, one with a note. In the order of their list: newest first. */
const DIFFERING = [10007, 10008, 10001, 10004, 10005];
const NOTE = 'For the wedding';

test('changes only the edited fields of different bottles, and marks one as consumed', async ({
  page,
  signIn,
  readService,
}) => {
  const readBottles = async () =>
    (await readService<WinePurchasesResponse>(`/bottles/wine/${I_WINE}/purchase`)).purchases
      .flatMap(({ Bottles }) => Bottles as BottleResponse[])
      .sort((one, other) => one.iBottle - other.iBottle);
  const before = await readBottles();
  await signIn();
  await page.goto('/');
  await openCard(page, 'In Cellar');
  await openWineMenu(page, I_WINE);
  await page.getByText('View My Bottles', { exact: true }).click();
  for (const iBottle of DIFFERING) await page.getByText(new RegExp(`0${iBottle}$`)).click();
  await page.getByRole('button', { name: 'Edit', exact: true }).click();

  const form = page.getByTestId(testEditBottlesScreen);
  await expect(form).toContainText('5 bottles selected (1.5L, 750ml)');
  await form.getByTestId(testBottleNoteInput).fill(NOTE);
  const submit = page.getByTestId(testStickyFormSubmitButton).filter({ hasText: 'Save' });
  await dropResponse(page, '**/api/bottles/bulk');
  await submit.click();
  await expectMessage(page, 'Your bottles have been updated.');
  const noted = before.map((bottle) => (DIFFERING.includes(bottle.iBottle) ? { ...bottle, BottleNote: NOTE } : bottle));
  expect(await readBottles()).toEqual(noted);

  // The details of the five bottles have replaced the form.
  await expect(page.getByText(DIFFERING.join(', ')).last()).toBeVisible();
  const [iBottle] = DIFFERING as [number];
  await page.goto(`/wine/bottleDetailsRedesign?wineId=${I_WINE}&bottleIds=${iBottle}`);
  await page.getByRole('button', { name: 'Edit...' }).click();
  await page.getByRole('button', { name: 'Status dropdown' }).click();
  await page.getByText('Consumed', { exact: true }).last().click();
  await submit.click();
  await expect(page.getByRole('button', { name: 'Add Review' })).toBeVisible();

  const after = await readBottles();
  const consumed = after.find((bottle) => bottle.iBottle === iBottle);
  expect(consumed).toMatchObject({
    ...before.find((bottle) => bottle.iBottle === iBottle),
    BottleNote: NOTE,
    BottleState: BottleState.CONSUMED,
    iConsumptionType: ConsumptionTypeKey.DRANK_FROM_CELLAR,
  });
  expect(after.filter((bottle) => bottle !== consumed)).toEqual(noted.filter((bottle) => bottle.iBottle !== iBottle));
});
