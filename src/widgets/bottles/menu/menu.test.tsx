import { act, fireEvent, screen } from '@testing-library/react-native';

import { mockApi } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { Button } from '@/design-system/buttons/Button';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { sendMessage } from '@/store/messages/sendMessage';
import { appStore } from '@/store/testing/appStore';

import { useBottleItemMenuAction } from './useBottleItemMenuAction';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));
jest.mock('expo-router', () => ({ usePathname: () => '/wine/yourBottles' }));

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;
const onDeleteSuccess = jest.fn();

type MenuProps = { bottleState: BottleState; hasAddReviewOption?: boolean };
const Row = withConfirmationModal((props: MenuProps) => {
  const { openActionMenu } = useBottleItemMenuAction({ iWine: 5, iBottles: [1, 2, 3], onDeleteSuccess, ...props });
  return <Button label="More" onPress={openActionMenu} />;
});

function openMenu(props: MenuProps) {
  renderWith(appStore, <Row {...props} />);
  fireEvent.press(screen.getByText('More'));
}

const confirm = async (action: string, button: string) => {
  fireEvent.press(screen.getByText(action));
  await act(async () => fireEvent.press(screen.getByText(button)));
};
const getMessages = () => jest.mocked(sendMessage).mock.calls.map(([{ type, message }]) => [type, message]);

it.each([
  [IN_MY_CELLAR, true, ['consume', 'relocate', 'edit', 'delete']],
  [PENDING, true, ['consume', 'accept-delivery', 'edit', 'delete']],
  [CONSUMED, false, ['undrink', 'edit', 'delete']],
  [CONSUMED, true, ['add-review', 'undrink', 'edit', 'delete']],
  [7 as BottleState, false, ['undrink', 'edit', 'delete']],
])('offers the possible actions for bottles in state %d', (bottleState, hasAddReviewOption, actions) => {
  openMenu({ bottleState, hasAddReviewOption });
  expect(screen.getAllByTestId(/^wine-action-.*button$/).map(({ props }) => props.testID)).toEqual(
    actions.map((action) => `wine-action-${action}-button`),
  );
});

it.each([
  [IN_MY_CELLAR, 'Consume', 'bottles/consumeBottles', { wineId: '5', iBottles: '1,2,3' }],
  [IN_MY_CELLAR, 'Relocate', 'bottles/relocateBottles', { wineId: '5', bottleIds: '1,2,3', source: 'cellar' }],
  [PENDING, 'Accept Delivery', 'bottles/acceptDelivery', { wineId: '5', bottleIds: '1,2,3' }],
  [PENDING, 'Edit', 'bottles/editBottles', { wineId: '5', bottleIds: '1,2,3', bottleState: '-1' }],
  [CONSUMED, 'Add Review', 'addTastingNote', { wineId: '5' }],
])('opens for bottles in state %d the screen of "%s"', (bottleState, label, route, params) => {
  openMenu({ bottleState, hasAddReviewOption: true });
  fireEvent.press(screen.getByText(label));
  expect(openRoute).toHaveBeenCalledWith(route, params);
});

it('deletes all bottles with one request, and notifies the screen before the member', async () => {
  const requests = mockApi(() => ({ status: 200, body: {} }));
  onDeleteSuccess.mockImplementation(() => expect(sendMessage).not.toHaveBeenCalled());
  openMenu({ bottleState: IN_MY_CELLAR });
  await confirm('Delete', 'Delete Permanently');
  expect(requests[0]).toMatchObject({
    request: 'delete /bottles/wine/5',
    body: JSON.stringify({ inventory: [1, 2, 3] }),
  });
  expect(onDeleteSuccess).toHaveBeenCalledTimes(1);
  expect(getMessages()).toEqual([['info', 'You deleted 3 bottles.']]);
  expect(screen.queryByText('Delete Permanently')).toBeNull();
});

it('returns consumed bottles to the cellar, and refetches the wine and when to drink it', async () => {
  const requests = mockApi(() => ({ status: 200, body: {} }));
  openMenu({ bottleState: CONSUMED });
  await confirm('Un-Drink', 'Continue');
  expect(requests.map(({ request }) => request)).toEqual([
    'post /bottles/wine/5/undrink',
    'get /wines/5',
    'get /wines/report/drinkability',
  ]);
  expect(screen.queryByText('Continue')).toBeNull();
  expect(getMessages()).toEqual([]);
});

it.each([
  ['Delete', 'Delete Permanently', {}, 'Unable to save. Please try again.'],
  ['Un-Drink', 'Continue', { status: 200, body: { Results: [] } }, 'There was an error undrinking your 3 bottles.'],
  ['Un-Drink', 'Continue', {}, 'This may have been saved already. Please try again before you change anything.'],
])('keeps the confirmation open when "%s" fails', async (action, button, bottles, message) => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockApi(({ request }) => (request === 'post /my/wines' ? bottles : { status: 500 }));
  openMenu({ bottleState: CONSUMED });
  await confirm(action, button);
  expect(getMessages()).toEqual([['error', message]]);
  expect(onDeleteSuccess).not.toHaveBeenCalled();
  expect(screen.getByText(button)).toBeOnTheScreen();
});
