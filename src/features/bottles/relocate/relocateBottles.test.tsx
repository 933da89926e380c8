import '@/navigation/testing/mockRouter';

import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { ExperimentalFeatures } from '@/constants/profile';
import { ROUTES } from '@/constants/routes';
import {
  testBottleBinInput,
  testBottleLocationInput,
  testBottleSelectionInput,
  testStickyFormSubmitButton,
} from '@/constants/testIds';
import { chooseInSheet } from '@/design-system/testing/selectSheet';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { appStore } from '@/store/testing/appStore';

import { RelocateBottlesScreen } from './RelocateBottlesScreen';

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

const wine = { iWine: 7, Wine: 'Brackenfold Estate', Size: '750ml', BottleState: BottleState.IN_MY_CELLAR };
const rows = [
  { ...wine, iBottle: 1, Location: 'Cellar', Bin: 'A2' },
  { ...wine, iBottle: 2, Location: 'Fridge', Bin: '2', Size: '1.5L' },
  { ...wine, iBottle: 3, Location: 'Cellar', Bin: 'A2' },
  { ...wine, iBottle: 4, BottleState: BottleState.CONSUMED },
];

/** The flag that hides the callout exists, but isn't enabled for the member. */
const profile = { iUser: 1, AllFeatureFlags: [ExperimentalFeatures.STREAMLINED_RELOCATE] };
const responses: Record<string, object> = { 'post /my/wines': { Results: rows }, 'get /my/profile': profile };

/** Returns a getter for the bodies of the requests that relocate bottles. */
async function open(params: object, respond: (body: string) => MockResponse = () => ({ status: 200, body: {} })) {
  openedScreen.params = { wineId: '7', ...params };
  const requests = mockApi(({ request, body }) => {
    if (request === 'post /bottles/relocate') return respond(body as string);
    return { status: 200, body: responses[request] ?? wine };
  });
  await Promise.all([appStore.dispatch(fetchMyProfileThunk()), appStore.dispatch(fetchBottlesThunk())]);
  renderWith(appStore, <RelocateBottlesScreen />);
  await screen.findByText(/Brackenfold Estate/);
  return () =>
    requests
      .filter(({ request }) => request.endsWith('relocate'))
      .map(({ body }) => JSON.parse(body as string) as object);
}

const getButton = () => screen.getByTestId(testStickyFormSubmitButton);
const expectShown = (testID: string, text: string) =>
  expect(screen.getByTestId(testID)).toHaveAccessibilityValue({ text });
async function choose(testID: string, value: unknown) {
  fireEvent.press(screen.getByTestId(testID));
  await chooseInSheet(value);
}

it('moves bottles to another bin, each in its own location, and can retry after a rejection', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const errorBodies = [{ error: 'bad_request', error_data: { 0: { param: 'bin', msg: 'This bin is full.' } } }];
  const readBodies = await open({ bottleIds: '1,2,3,4', source: 'cellar' }, (body) =>
    body.includes('Fridge') && errorBodies.length
      ? { status: 400, body: errorBodies.pop() }
      : { status: 200, body: {} },
  );
  const messages: string[] = [];
  const unsubscribe = appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  expect(screen.getByText('2 Bottles Available (750ml), 1 Bottle Available (1.5L)')).toBeOnTheScreen();
  expect(screen.getByText('Cellar (A2), Fridge (2)')).toBeOnTheScreen();
  expect(screen.getByTestId(testBottleBinInput)).toBeDisabled();

  await choose(testBottleSelectionInput, [1, 2, 3]);
  expectShown(testBottleLocationInput, 'Multiple');
  expectShown(testBottleBinInput, 'Multiple');
  expect(screen.getByText('Changes will be applied to all selected bottles.')).toBeOnTheScreen();
  expect(getButton()).toBeDisabled();

  await choose(testBottleBinInput, 'C3');
  fireEvent.press(getButton());
  await screen.findByText('This bin is full.');
  expect(goBack).not.toHaveBeenCalled();
  fireEvent.press(getButton());
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  unsubscribe();

  const bodies = [
    { inventory: [1, 3], location: 'Cellar', bin: 'C3' },
    { inventory: [2], location: 'Fridge', bin: 'C3' },
  ];
  expect(readBodies()).toEqual([...bodies, ...bodies]);
  expect(messages).toContain('You relocated 3 bottles.');
  expect(appStore.getState().mycellar.bottles.entities[2]).toMatchObject({
    location: 'Fridge',
    bin: 'C3',
    binSort: 'C3',
  });
});

it('shows the location of newly selected bottles, and returns to the search despite a lost response', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const lost: MockResponse[] = [{}];
  const readBodies = await open({ bottleIds: '1,3' }, () => lost.pop() ?? { status: 200, body: {} });
  await choose(testBottleLocationInput, 'Attic');
  expect(getButton()).toBeEnabled();
  await choose(testBottleSelectionInput, [2]);
  expectShown(testBottleLocationInput, 'Fridge');
  expect(getButton()).toBeDisabled();

  await choose(testBottleBinInput, '');
  await choose(testBottleSelectionInput, []);
  expect(getButton()).toBeDisabled();
  await choose(testBottleSelectionInput, [2]);
  fireEvent.press(getButton());
  await waitFor(() =>
    expect(openRoute).toHaveBeenCalledWith(ROUTES.RELOCATE_BOTTLES_ACTION_SEARCH, undefined, 'dismissTo'),
  );
  const body = { inventory: [2], location: 'Fridge', bin: '' };
  expect(readBodies()).toEqual([body, body]);
});
