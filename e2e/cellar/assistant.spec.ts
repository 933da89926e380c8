import { expectMessage } from '../support/steps';
import { expect, test } from '../support/test';

test('asks what to drink with lamb, opens a suggested wine, and rates the answer', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/landing');
  await page.getByRole('button', { name: 'chat with cellar' }).click();
  await page.getByRole('button', { name: /^What should I drink/ }).click();
  await page.keyboard.type('lamb?');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('textbox')).toHaveValue('');

  const links = page.getByRole('link', { name: 'View' });
  await links.first().click();
  await page.waitForURL('**/wine/detailsRedesign*');
  await expect(page.getByRole('heading', { name: 'Your Bottles' })).toBeVisible();
  await page.getByRole('button', { name: 'go back' }).click();
  await expect(links).toHaveCount(3);

  await page.getByRole('button', { name: 'Thumbs Up' }).click();
  await page.getByRole('textbox', { name: 'Comments' }).fill('It was delicious');
  const rating = page.waitForRequest('**/agent/cellar/feedback');
  await page.getByRole('button', { name: 'Submit' }).click();
  await expectMessage(page, 'Thank you for your feedback!');
  await expect(page.getByRole('button', { name: 'Thumbs Up' })).toHaveCount(0);

  expect((await rating).postDataJSON()).toMatchObject({
    prompt: 'What should I drink tonight with lamb?',
    feedback: 'It was delicious',
    thumbsup: 1,
    history: [{ author: 'user' }, { author: 'assistant' }],
  });
});
