import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit/math/range';

import { mockApi } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import {
  testAddBottlesToQueueButton,
  testBottleNoteInput,
  testCancelButton,
  testConfirmButton,
  testStickyFormSubmitButton,
} from '@/constants/testIds';
import { newDateWithoutTime } from '@/localisation/dates';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { reset, selectAllAddBottleQueueItems } from '@/store/actionQueue/actionQueueSlice';
import { discardDraft } from '@/store/drafts/draftsSlice';
import { appStore } from '@/store/testing/appStore';

import { AddBottles } from './AddBottles';

const ADDING = 'post /bottles/cellar/wine/7';

/** Returns a getter for the bodies of the requests that add bottles. */
async function open(params: { wineId?: string; nextRoute?: string } = {}, statuses: number[] = []) {
  const { wineId = '7' } = params;
  openedScreen.params = { ...params, wineId };
  const createBottles = (body: unknown) =>
    range((JSON.parse(String(body)) as { quantity: number }).quantity).map((iBottle) => ({ iBottle: iBottle + 1 }));
  const requests = mockApi(({ request, body }) =>
    request === ADDING
      ? { status: statuses.shift() ?? 200, body: { data: createBottles(body) } }
      : { status: 200, body: { iWine: Number(wineId), Wine: 'Brackenfold Estate' } },
  );
  renderWith(appStore, <AddBottles />);
  await screen.findByText(/Brackenfold Estate/);
  return () =>
    requests.filter(({ request }) => request === ADDING).map(({ body }) => JSON.parse(body as string) as object);
}

const setQuantity = (quantity: string) => fireEvent.changeText(screen.getByLabelText('Quantity'), quantity);
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
const readMessages = () => {
  const messages: string[] = [];
  appStore.subscribe(() => messages.push(appStore.getState().snackbar.message));
  return messages;
};

beforeEach(() => void appStore.dispatch(discardDraft({ form: 'newBottles', id: 7 })));

it('asks before adding more than four cases, and ignores a foreign route in a link', async () => {
  const readBodies = await open({ nextRoute: '/foreign.example/login' });
  const messages = readMessages();
  setQuantity('49');
  press(testStickyFormSubmitButton);
  expect(await screen.findByText('Add 49 Bottles?')).toBeOnTheScreen();
  press(testCancelButton);
  await waitFor(() => expect(screen.queryByText('Add 49 Bottles?')).not.toBeOnTheScreen());
  expect(readBodies()).toEqual([]);

  setQuantity('48');
  press(testStickyFormSubmitButton);
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(readBodies()).toEqual([expect.objectContaining({ quantity: 48 })]);
  expect(messages).toContain('You added 48 bottles.');
});

it('keeps the form when confirmed bottles are rejected, and resends the same values', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const readBodies = await open({ nextRoute: 'action/addBottlesActionSearch' }, [400]);
  const messages = readMessages();
  setQuantity('60');
  fireEvent.changeText(screen.getByTestId(testBottleNoteInput), 'Signed');
  press(testStickyFormSubmitButton);
  await screen.findByText('Add 60 Bottles?');
  press(testConfirmButton);
  await waitFor(() => expect(messages).toContain('Unable to save. Please try again.'));
  expect(openRoute).not.toHaveBeenCalled();

  press(testCancelButton);
  await waitFor(() => expect(screen.queryByTestId(testConfirmButton)).not.toBeOnTheScreen());
  press(testStickyFormSubmitButton);
  await screen.findByText('Add 60 Bottles?');
  press(testConfirmButton);
  await waitFor(() => expect(openRoute).toHaveBeenCalledWith('action/addBottlesActionSearch', undefined, 'dismissTo'));
  const [first, second] = readBodies();
  expect(first).toMatchObject({ quantity: 60, bottleNote: 'Signed' });
  expect(second).toEqual(first);
});

it('adds bottles once if the unchanged form was left before their response was lost', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await open();
  let dropResponse = () => {};
  const requests = mockApi(({ request }) =>
    request === ADDING ? new Promise((resolve) => (dropResponse = () => resolve({}))) : {},
  );
  press(testStickyFormSubmitButton);
  await waitFor(() => expect(requests.map(({ request }) => request)).toContain(ADDING));
  screen.unmount();
  await act(async () => dropResponse());

  const readBodies = await open();
  const added = { iBottle: 99, iWine: 7, Wine: 'Quill', Size: '750ml', BottleState: BottleState.IN_MY_CELLAR };
  mockApi(() => ({ status: 200, body: { Results: [{ ...added, PurchaseDate: newDateWithoutTime().toJSON() }] } }));
  press(testStickyFormSubmitButton);
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
  expect(readBodies()).toEqual([]);
});

it('restores the draft when the form is reopened, but only for the same wine', async () => {
  await open({ wineId: '8' });
  setQuantity('5');
  screen.unmount();

  await open({ wineId: '9' });
  expect(screen.getByLabelText('Quantity')).toHaveDisplayValue('1');
  screen.unmount();
  await open({ wineId: '8' });
  await waitFor(() => expect(screen.getByLabelText('Quantity')).toHaveDisplayValue('5'));
});

it('queues valid bottles only once', async () => {
  appStore.dispatch(reset());
  const readBodies = await open();
  setQuantity('');
  expect(await screen.findByText('The minimum value is 1')).toBeOnTheScreen();
  press(testAddBottlesToQueueButton);
  expect(screen.getByTestId(testStickyFormSubmitButton)).toBeDisabled();

  setQuantity('6');
  await waitFor(() => expect(screen.getByTestId(testAddBottlesToQueueButton)).toBeEnabled());
  press(testAddBottlesToQueueButton);
  await waitFor(() => expect(openRoute).toHaveBeenCalledWith('action/addBottlesActionSearch', undefined, 'dismissTo'));
  press(testAddBottlesToQueueButton);
  await waitFor(() =>
    expect(selectAllAddBottleQueueItems(appStore.getState())).toEqual([
      expect.objectContaining({ iWine: 7, quantity: 6, flow: 'addBottles' }),
    ]),
  );
  expect(readBodies()).toEqual([]);
});
