import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { appStore } from '@/store/testing/appStore';
import { wrapWith } from '@/design-system/testing/renderWith';
import { mockApi } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { ConfirmationModalProvider } from '@/design-system/dialogs/ConfirmationModalProvider';
import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { selectAllBottles } from '@/store/collection/bottlesSlice';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';

import { useDeleteBottles } from './useDeleteBottles';

jest.mock('expo-router', () => ({ usePathname: () => '/bottles' }));

const App = wrapWith(appStore);
const wrapper = ({ children }: { children: ReactNode }) => (
  <App>
    <ConfirmationModalProvider>{children}</ConfirmationModalProvider>
  </App>
);

const { CONSUMED, IN_MY_CELLAR } = BottleState;
const Results = [1, 2, 3].map((iBottle) => ({ iBottle, iWine: 5, Wine: 'Quill', BottleState: IN_MY_CELLAR }));

/** Ids in the store: of the wine's bottles, and of the collection. */
const getBottleIds = () => [
  selectAllBottles(appStore.getState()).map(({ iBottle }) => iBottle),
  appStore.getState().mycellar.bottles.ids,
];

async function startWithBottles(deletionStatus: number) {
  const requests = mockApi(({ request }) =>
    request === 'post /my/wines' ? { status: 200, body: { Results } } : { status: deletionStatus },
  );
  await act(() =>
    Promise.all([appStore.dispatch(fetchBottlesThunk()), appStore.dispatch(fetchMyBottlesByWineThunk(5))]),
  );
  requests.length = 0;
  return { requests, ...renderHook(useDeleteBottles, { wrapper }).result.current };
}

it.each([
  [1, 'Delete Bottle?', 'This will permanently delete this bottle. This action cannot be undone.'],
  [3, 'Delete Bottles?', 'This will permanently delete these bottles. This action cannot be undone.'],
])('asks for confirmation before %d bottles are deleted', async (bottles, title, description) => {
  const { openConfirmDelete } = await startWithBottles(200);
  const onConfirm = jest.fn();
  act(() => openConfirmDelete(bottles, onConfirm));
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(screen.getByText(description)).toBeOnTheScreen();
  await act(async () => fireEvent.press(screen.getByText('Delete Permanently')));
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(screen.getByText(title)).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Go back'));
  expect(screen.queryByText(title)).toBeNull();
});

it.each([
  [IN_MY_CELLAR, 'delete /bottles/wine/5', { inventory: [1, 2] }],
  [CONSUMED, 'put /bottles/wine/5/consume', { inventory: [1, 2], consumptionType: 0 }],
])('deletes bottles in state %d from the wine and the collection', async (bottleState, request, body) => {
  const { requests, deleteBottles } = await startWithBottles(200);
  await act(() => deleteBottles({ bottleIds: [1, 2], wineId: 5, bottleState }));
  expect(requests.map((each) => each.request)).toEqual([request, 'get /wines/5']);
  expect(JSON.parse(String(requests[0]?.body))).toMatchObject(body);
  expect(getBottleIds()).toEqual([[3], [3]]);
});

it('keeps the bottles when the service fails to delete them', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { deleteBottles } = await startWithBottles(500);
  await expect(deleteBottles({ bottleIds: [1], wineId: 5, bottleState: IN_MY_CELLAR })).rejects.toThrow();
  expect(getBottleIds().map((ids) => ids.length)).toEqual([3, 3]);
});

it.each([
  ['although the response was lost', {}],
  ['when the service rejects a retry because they are gone', { status: 400 }],
])('treats bottles as deleted %s', async (_, response) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { deleteBottles } = await startWithBottles(200);
  mockApi(({ request }) =>
    request === 'post /my/wines' ? { status: 200, body: { Results: Results.slice(1) } } : response,
  );
  await act(() => deleteBottles({ bottleIds: [1], wineId: 5, bottleState: IN_MY_CELLAR }));
  await waitFor(() => expect(getBottleIds().flat()).not.toContain(1));
  expect(getBottleIds().map((ids) => ids.length)).toEqual([2, 2]);
});
