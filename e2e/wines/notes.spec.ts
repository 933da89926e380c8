import type { Page } from '@playwright/test';

import {
  testActionMenuEditNoteButton,
  testAddCommentButton,
  testCommentInput,
  testReviewNoteInput,
  testReviewRatingInput,
} from '../../src/constants/testIds';
import { expectMessage, dropResponse } from '../support/steps';
import { expect, test } from '../support/test';

const WINE = 112015;
/** The member's own note on it, with comments by others. */
const OWN_NOTE = 3504;

const submit = (page: Page) => page.getByRole('button', { name: 'Submit' }).click();

/** Opens the form for a note on the first wine of the collection. */
async function openNewNote(page: Page) {
  await page.getByLabel(/menu/).first().click();
  await page.getByText('Add Review').click();
}

test('posts a note only once, and edits it on a retry after a lost response', async ({ page, readService, signIn }) => {
  const posted: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/notes?')) posted.push(request.url());
  });
  await signIn();
  await page.goto('/scope');
  await openNewNote(page);

  await page.getByTestId(testReviewRatingInput).click();
  await page.keyboard.type('93');
  await page.getByTestId(testReviewNoteInput).click();
  await page.keyboard.type('Smoke & "plums" 🍷');
  await expect(page.getByText('Excellent')).toBeVisible();

  await page.goBack();
  await page.getByText('Finish Review').click();
  // Also loses the response to the check whether the note was saved.
  await dropResponse(page, '**/notes?*', 2);
  await submit(page);
  await expectMessage(page, 'Unable to save. Please try again.');
  await page.getByTestId(testReviewNoteInput).press('End');
  await page.keyboard.type(', then cedar');
  await submit(page);
  await expectMessage(page, 'Successfully added tasting note.');
  await page.waitForURL('**/scope*');
  expect(posted).toHaveLength(1);
  const path = new URL(posted[0]!).pathname.replace('/api', '');
  const notes = await readService<{ TastingNotes: string; Rating: number }[]>(`${path}?my=true&limit=50`);
  const own = notes.filter(({ TastingNotes }) => TastingNotes?.startsWith('Smoke'));
  expect(own).toEqual([expect.objectContaining({ Rating: 93, TastingNotes: expect.stringContaining('cedar') })]);
});

test('lets the member leave while a note is being sent, and restores it when it was rejected', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/scope');
  await openNewNote(page);
  const field = page.getByTestId(testReviewNoteInput);
  await field.fill('Slow but steady');
  let failRequest = () => {};
  const response = new Promise<void>((resolve) => (failRequest = resolve));
  await page.route('**/notes?*', (route) => response.then(() => route.fulfill({ status: 500 })), { times: 1 });
  await submit(page);
  await page.getByRole('button', { name: 'close' }).click();
  await page.waitForURL('**/scope*');

  // Only unloading the page would abort the request.
  const dialogEvent = page.waitForEvent('dialog');
  page.reload().catch(() => {});
  await (await dialogEvent).dismiss();

  failRequest();
  await expectMessage(page, 'Unable to save. Please try again.');
  await openNewNote(page);
  await expect(field).toHaveValue('Slow but steady');
  await submit(page);
  await expectMessage(page, 'Successfully added tasting note.');
});

test('shows a discarded note that had been posted despite a lost response', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/wine/detailsRedesign?wineId=292020');
  await page.getByRole('button', { name: 'Add Your Review' }).click();
  await page.getByTestId(testReviewNoteInput).fill('Not for me');
  // Also loses the response to the check whether the note was saved.
  await dropResponse(page, '**/notes?*', 2);
  await submit(page);
  await expectMessage(page, 'Unable to save. Please try again.');
  await page.getByRole('button', { name: 'close' }).click();
  await expect(page.getByText(/This may have been saved already/)).toBeVisible();
  await page.getByRole('button', { name: 'Leave' }).click();
  await expect(page.getByText('Not for me')).toBeVisible();
});

test('edits a note on its comments screen, and adds a comment', async ({ page, signIn }) => {
  await signIn();
  await page.goto(`/wine/tastingNoteComments?iWine=${WINE}&iNote=${OWN_NOTE}&focusCommentInput=true`);
  await expect(page.getByText('40 Comments')).toBeVisible();
  await expect(page.getByTestId(testCommentInput)).toBeFocused();

  await page.getByLabel('open review action menu').click();
  await page.getByTestId(testActionMenuEditNoteButton).click();
  await page.getByTestId(testReviewNoteInput).fill('100%20 better &amp; "brighter"');
  await submit(page);
  await expect(page.getByText('100%20 better & "brighter"')).toBeVisible();

  await page.getByTestId(testCommentInput).fill('And so say I');
  await dropResponse(page, '**/comment');
  await page.getByTestId(testAddCommentButton).click();
  await expectMessage(page, 'Your comment has been posted!');
  await page.goto(`/wine/tastingNoteComments?iWine=${WINE}&iNote=${OWN_NOTE}`);
  await expect(page.getByText('41 Comments')).toBeVisible();
});

test('moves on to the comment field after "Add Comment" in the menu of a note', async ({ page, signIn }) => {
  await signIn();
  await page.goto(`/wine/reviewDetails?wineId=${WINE}`);
  const field = page.getByTestId(testCommentInput);
  // First in the list of reviews, then on the comments screen.
  for (let screen = 0; screen < 2; screen++) {
    await page.getByLabel('open review action menu').filter({ visible: true }).first().click();
    await page.getByText('Add Comment').click();
    await expect(field).toBeFocused();
    await field.blur();
  }
});

test('keeps the height of a thread when off-screen comments are unmounted', async ({ page, signIn }) => {
  await signIn();
  await page.goto(`/wine/tastingNoteComments?iWine=${WINE}&iNote=${OWN_NOTE}`);
  const thread = page.getByText('40 Comments').locator('..');
  const lastComment = page.getByText('You are all wonderful');
  await thread.waitFor();
  await page.setViewportSize({ width: 412, height: 9000 });
  await expect(lastComment).toBeVisible();
  const length = (await thread.boundingBox())?.height;
  await page.setViewportSize({ width: 412, height: 860 });
  await expect(lastComment).toHaveCount(0);
  expect((await thread.boundingBox())?.height).toBe(length);
});

test('asks before a reload discards a half-written note', async ({ page, signIn }) => {
  await signIn();
  await page.goto(`/addTastingNote?wineId=${WINE}`);
  const field = page.getByTestId(testReviewNoteInput);
  await field.click();
  await page.keyboard.type('Half a');
  const dialogEvent = page.waitForEvent('dialog');
  page.reload().catch(() => {});
  const dialog = await dialogEvent;
  expect(dialog.type()).toBe('beforeunload');
  await dialog.dismiss();
  await expect(field).toHaveValue('Half a');
});

test('accepts the new date in a note that stays open past midnight', async ({ page, signIn }) => {
  await signIn();
  // Just before the last midnight, not the next: by then, the session may have expired.
  const evening = new Date().setHours(0, 0, 0, 0) - 30_000;
  await page.clock.install({ time: evening });
  const note = { iNote: OWN_NOTE, iWine: WINE, TastingNotes: 'Smoky', TastingDate: '2024-01-05' };
  await page.goto(`/editTastingNote?wineId=${WINE}&note=${encodeURIComponent(JSON.stringify(note))}`);
  const day = page.getByLabel('enter text date');
  await day.waitFor();
  await page.clock.runFor('02:00');
  const [month, date] = [new Date().getMonth() + 1, new Date().getDate()].map((part) => String(part).padStart(2, '0'));
  await day.fill(`${month}/${date}/${new Date().getFullYear()}`);
  await day.blur();
  await expect(day).toHaveValue('Today');
});
