import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import type { WineReview } from '@/api/records/note';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { testConsumptionNoteInput } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { bottlesSlice } from '@/store/collection/bottlesSlice';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { draftsSlice } from '@/store/drafts/draftsSlice';
import { reviewsSlice, upsertReviews } from '@/store/notes/reviewsSlice';
import { searchSlice } from '@/store/search/searchSlice';
import { getMessages } from '@/store/testing/sentMessages';
import { startSlices } from '@/store/testing/startSlices';
import { wineSlice } from '@/store/wines/winesSlice';

import { ConsumptionNoteSheet } from './ConsumptionNoteSheet';
import { WhatDidYouThinkSheet } from './WhatDidYouThinkSheet';

jest.unmock('@/navigation/opening/openRoute');
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const BOTTLES = 'post /my/wines';
const SAVE = 'put /bottles/wine/5/consume';

const drunk = { iWine: 5, BottleState: 0, Size: '750ml', iConsumptionType: 1, NativePriceCurrency: 'EUR' };
const rows = [
  { ...drunk, iBottle: 3, Size: '1.5L' },
  { ...drunk, iBottle: 1, ConsumptionNote: 'Caf&#233;' },
  { ...drunk, iBottle: 2, BottleState: 1 },
];
const review = { iNote: 9, iWine: 5, TastingNotes: '[b]Smoky[/b]', Rating: 93 } as WineReview;

const handleNavigateBack = jest.fn();
let responses: Record<string, MockResponse>;
let requests: SentRequest[];
let store: ReturnType<typeof startSlices>;

function Home() {
  const { storeWhatDidYouThinkSheetProps } = useNonSerializablePropsContext();
  const drink = () => {
    const propsStoreId = storeWhatDidYouThinkSheetProps({ handleNavigateBack });
    router.push({ pathname: '/whatDidYouThinkSheet', params: { wineId: '5', iBottles: '1,3', propsStoreId } });
  };
  return <Button label="Drink" onPress={drink} />;
}

function NoteForm() {
  const { claimAddTastingNoteProps } = useNonSerializablePropsContext();
  const { propsStoreId, note = '{}' } = useLocalSearchParams<{ propsStoreId: string; note?: string }>();
  const [opener] = useState(() => claimAddTastingNoteProps(propsStoreId));
  const save = (iNote?: number) => opener?.handleOnSuccess?.({ wineId: 5, iNote });
  return (
    <>
      <Button label={`Save ${JSON.parse(note).iNote ?? 'new'}`} onPress={() => save(review.iNote)} />
      <Button label="Save without an id" onPress={() => save()} />
      <Button label="Close" onPress={() => opener?.handleOnClose?.()} />
    </>
  );
}

const screens = {
  home: Home,
  whatDidYouThinkSheet: WhatDidYouThinkSheet,
  consumptionNoteSheet: ConsumptionNoteSheet,
  addTastingNote: NoteForm,
  editTastingNote: NoteForm,
};

const getField = () => screen.getByTestId(testConsumptionNoteInput);

const openApp = (initialUrl?: string) => openScreens(screens, store, initialUrl);

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  store = startSlices({
    bottles: bottlesSlice.reducer,
    drafts: draftsSlice.reducer,
    mycellar: cellarSlice.reducer,
    search: searchSlice.reducer,
    reviews: reviewsSlice.reducer,
    wines: wineSlice.reducer,
  });
  responses = { [BOTTLES]: { body: { Results: rows } } };
  requests = mockApi(({ request }) => ({ status: 200, body: { iWine: 5 }, ...responses[request] }));
});

it('loads the bottles and shows their details', async () => {
  await openApp('/whatDidYouThinkSheet?wineId=5&iBottles=1,2,3');
  expect(screen.getByText('Edit Private Consumption Note')).toBeOnTheScreen();
  expect(screen.getByText('Café')).toBeOnTheScreen();
  expect(screen.getByText('3 Bottles (750ml, 1.5L) • Drank from my cellar')).toBeOnTheScreen();
});

it('shows that the bottles failed to load, and retries', async () => {
  const previous = responses[BOTTLES]!;
  responses[BOTTLES] = { status: 500 };
  await openApp('/whatDidYouThinkSheet?wineId=5&iBottles=1');
  responses[BOTTLES] = previous;
  await press('Try Again');
  expect(screen.getByText('Café')).toBeOnTheScreen();
});

it('closes without a message when the bottles are back in the cellar', async () => {
  responses[BOTTLES] = { body: { Results: [{ ...drunk, iBottle: 1, BottleState: 1 }] } };
  const app = await openApp();
  await press('Drink');
  expect(app.getPathname()).toBe('/home');
  expect(getMessages()).toEqual([]);
});

it.each([
  ['nothing', [], false],
  ['an opinion', ['Like It'], true],
  ['an opinion that was removed again', ['Like It', 'Like It'], true],
  ['a review', ['Add a Public Review', 'Save new'], true],
  ['a review whose id the service did not return', ['Add a Public Review', 'Save without an id'], true],
  ['an abandoned review', ['Add a Public Review', 'Close'], false],
])('returns whether the member gave feedback: %s', async (_, labels, hasFeedback) => {
  await openApp();
  for (const label of ['Drink', ...labels, 'Done']) await press(label);
  expect(handleNavigateBack.mock.calls).toEqual([[hasFeedback]]);
  expect(getMessages()).toEqual(hasFeedback ? ['Thanks for your feedback!'] : []);
});

it("leaves another wine's open form alone", async () => {
  const app = await openApp('/addTastingNote?wineId=6');
  act(() => router.push('/home'));
  for (const label of ['Drink', 'Add a Public Review', 'Save new']) await press(label);
  act(() => router.back());
  expect(app.getPathname()).toBe('/home');
});

it('opens a single form for a double tap', async () => {
  const app = await openApp();
  await press('Drink');
  const link = screen.getByText('Add a Public Review');
  for (let taps = 0; taps < 2; taps++) await act(async () => void fireEvent.press(link));
  act(() => router.back());
  expect(app.getPathname()).toBe('/whatDidYouThinkSheet');
});

it('shows the current review, and opens it for editing', async () => {
  const app = await openApp();
  for (const label of ['Drink', 'Add a Public Review', 'Save new']) await press(label);
  expect(screen.getByText('Add a Public Review')).toBeOnTheScreen();
  act(() => void store.dispatch(upsertReviews([review])));
  expect(screen.getByText('Smoky')).toBeOnTheScreen();
  expect(screen.getByText('93')).toBeOnTheScreen();
  await press('Edit Review');
  expect(screen.getByText('Save 9')).toBeOnTheScreen();
  expect(app.getSearchParams()).toHaveProperty('wineId', '5');
});

it('loads the review in the URL instead of offering a new one', async () => {
  responses['get /notes/9'] = { body: { Note: review, Comments: [] } };
  await openApp('/whatDidYouThinkSheet?wineId=5&iBottles=1&iNote=9');
  expect(screen.getByText('Edit Review')).toBeOnTheScreen();
  expect(screen.getByText('Smoky')).toBeOnTheScreen();
});

it('returns from the review that replaces a deleted one', async () => {
  responses['get /notes/8'] = { status: 404 };
  await openApp('/whatDidYouThinkSheet?wineId=5&iBottles=1&iNote=8');
  for (const label of ['Add a Public Review', 'Save new']) await press(label);
  expect(router.canGoBack()).toBe(false);
});

it('keeps showing the bottle details once the member has filled them in', async () => {
  const path = '/whatDidYouThinkSheet?wineId=5&iBottles=1&showUpdatedBottleDetails=';
  await openApp(`${path}false`);
  expect(screen.getByText('Add Bottle Details')).toBeOnTheScreen();
  for (const shown of [true, false]) act(() => router.setParams({ showUpdatedBottleDetails: String(shown) }));
  expect(screen.getByText('1 Bottle (750ml) • Drank from my cellar')).toBeOnTheScreen();
});

describe('the consumption note', () => {
  beforeEach(async () => {
    await openApp();
    for (const label of ['Drink', 'Edit Private Consumption Note']) await press(label);
  });

  it('is saved for all bottles, even when it is cleared', async () => {
    expect(getField()).toHaveDisplayValue('Café');
    expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
    fireEvent.changeText(getField(), '');
    await press('Save');
    const { body } = requests.find(({ request }) => request === SAVE)!;
    expect(JSON.parse(String(body))).toEqual({ inventory: [1, 3], consumptionNote: '', bottleCostCurrency: 'EUR' });
    expect(getMessages()).toEqual(['Saved private consumption note.']);
    expect(screen.getByText('Add a Private Consumption Note')).toBeOnTheScreen();
  });

  it('stays after a failed save, and is discarded only after a confirmation', async () => {
    responses[SAVE] = { status: 400 };
    fireEvent.changeText(getField(), 'With Ada');
    await press('Save');
    expect(getMessages()).toEqual(['Unable to save private consumption note. Please try again.']);
    fireEvent.press(screen.getByLabelText('go back'));
    await press('Return to Finish');
    expect(getField()).toBeOnTheScreen();
    fireEvent.press(screen.getByLabelText('go back'));
    await press('Leave');
    expect(screen.getByText('Café')).toBeOnTheScreen();
  });

  it('can be changed back after a lost response', async () => {
    responses[SAVE] = { status: undefined };
    fireEvent.changeText(getField(), 'With Ada');
    await press('Save');
    expect(getMessages()).toEqual(['Unable to save private consumption note. Please try again.']);
    responses[SAVE] = {};
    fireEvent.changeText(getField(), 'Café');
    await press('Save');
    expect(getMessages()).toContain('Saved private consumption note.');
    expect(JSON.parse(String(requests.findLast(({ request }) => request === SAVE)!.body))).toMatchObject({
      consumptionNote: 'Café',
    });
  });

  it('is not saved for bottles that are no longer consumed', async () => {
    responses[BOTTLES] = { body: { Results: rows.map((row) => ({ ...row, BottleState: 1 })) } };
    fireEvent.changeText(getField(), 'With Ada');
    await press('Save');
    expect(requests.some(({ request }) => request === SAVE)).toBe(false);
    expect(getMessages()).toEqual([]);
  });
});
