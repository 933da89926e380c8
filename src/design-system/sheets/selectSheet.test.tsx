import BottomSheet from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { BackHandler, DeviceEventEmitter, ScrollView } from 'react-native';

import { track } from '@/analytics/testing/track';
import { IntlForTests } from '@/localisation/IntlForTests';
import { useReduceMotion } from '@/platform/reduceMotion';

import { Button } from '../buttons/Button';
import { DropDown } from '../forms/DropDown';
import { Text } from '../text/Text';
import { EventActionModalProvider } from './choices/EventActionModalProvider';
import type { SelectSheetRequest } from './choices/SelectSheetRequest';
import { useSelectSheet } from './choices/useSelectSheet';

jest.mock('@/platform/reduceMotion', () => ({ useReduceMotion: jest.fn() }));

const wrapper = ({ children }: { children: ReactNode }) => (
  <IntlForTests>
    <EventActionModalProvider>{children}</EventActionModalProvider>
  </IntlForTests>
);

function Opener(request: SelectSheetRequest) {
  const { open } = useSelectSheet(request);
  return <Button label="Open" onPress={open} />;
}

function openSheet(request: SelectSheetRequest) {
  render(<Opener {...request} />, { wrapper });
  fireEvent.press(screen.getByText('Open'));
}

const options = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ label: `Option ${index}`, value: index }));
const row = (label: string) => screen.getByTestId(`selectable-list-item-${label}`);
const sheet = () => screen.queryByTestId('event-action-sheet');

it.each<[string, SelectSheetRequest, unknown[]]>([
  ['eight options', { options: options(8) }, []],
  ['nine options', { options: options(9) }, ['81%']],
  ['a search list without options', { type: 'SelectListAndTextInput', options: [] }, []],
  ['bottles', { type: 'BottleSelection', BottlesList: () => <Text>bottles</Text> }, ['81%']],
])('sizes the sheet for %s', (_, request, snapPoints) => {
  openSheet(request);
  expect(screen.UNSAFE_getByType(BottomSheet).props).toMatchObject({
    snapPoints,
    enableDynamicSizing: !snapPoints.length,
  });
});

it('opens once the keyboard, which would cover the sheet, has closed', () => {
  act(() => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }));
  openSheet({ options: options(3) });
  expect(sheet()).toBeNull();
  act(() => void DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(sheet()).toBeVisible();
});

it('reports the choice and closes', () => {
  const onSelect = jest.fn();
  openSheet({ title: 'Sort by', options: options(3), selectedValue: 1, onSelect });
  expect(row('Option 1')).toBeSelected();
  fireEvent.press(row('Option 2'));
  expect(onSelect).toHaveBeenCalledWith({ label: 'Option 2', value: 2 });
  expect(sheet()).toBeNull();
  expect(track.mock.calls.map(([event, { label }]) => [event, label])).toEqual([
    ['open action sheet', 'Sort by - SelectList'],
    ['press sheet item', 'Sort by - SelectList - Option 2'],
  ]);
});

it('leaves the back key to the screen below while it slides away', () => {
  const remove = jest.fn();
  const listen = jest.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove });
  openSheet({ options: options(3) });
  // It has slid in: otherwise it would close without an animation.
  act(() => void screen.UNSAFE_getByType(BottomSheet).props.onAnimate?.(-1, 0, 0, 0));
  fireEvent.press(row('Option 2'));
  expect(sheet()).not.toBeNull();
  expect(remove).toHaveBeenCalledTimes(listen.mock.calls.length);
});

it.each([true, false])('scrolls to the selected option of a long list (animated: %s)', async (animated) => {
  jest.mocked(useReduceMotion).mockReturnValue(!animated);
  openSheet({ options: options(60), selectedValue: 40 });
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance as ScrollView;
  await waitFor(() => expect(scrollTo).toHaveBeenCalledWith({ y: 40 * 48, animated }));
});

it('runs a menu item before it notifies the caller, and keeps the sheet that the item opens', () => {
  const order: string[] = [];
  function Menu() {
    const { open: openList } = useSelectSheet({ title: 'Next', options: options(2) });
    const { open } = useSelectSheet({
      type: 'ActionMenu',
      options: [{ label: 'Relocate', onPress: () => (order.push('item'), openList()) }],
      onSelect: () => order.push('caller'),
    });
    return <Button label="Open" onPress={open} />;
  }
  render(<Menu />, { wrapper });
  fireEvent.press(screen.getByText('Open'));
  fireEvent.press(screen.getByText('Relocate'));
  expect(order).toEqual(['item', 'caller']);
  expect(screen.getByText('Next')).toBeVisible();
});

it('runs only one item of a menu that closes, even after two quick presses', () => {
  const onPress = jest.fn();
  openSheet({
    type: 'ActionMenu',
    options: [
      { label: 'Follow', onPress },
      { label: 'Block', onPress },
    ],
  });
  const [follow, block] = [screen.getByText('Follow'), screen.getByText('Block')];
  act(() => {
    fireEvent.press(follow);
    fireEvent.press(block);
  });
  expect(onPress).toHaveBeenCalledTimes(1);
});

describe('the list with a search field', () => {
  const places = ['Château', 'Cellar', 'Rack'].map((label) => ({ label, value: label }));
  const search = (text: string) => fireEvent.changeText(screen.getByTestId('search-input'), text);
  const shownRows = () =>
    screen.queryAllByTestId(/^selectable-list-item-(?!label)/).map(({ props }) => props.testID.slice(21));

  it.each([
    ['chateau', true, ['chateau', 'Château']],
    ['Çellar', false, ['Cellar']],
    ['zzz', true, ['zzz']],
    ['zzz', false, ['No results found']],
    ['   ', true, ['Château', 'Cellar', 'Rack']],
  ])('shows the results for "%s" (can create an option: %s)', (text, addNew, rows) => {
    openSheet({ type: 'SelectListAndTextInput', options: places, addNew });
    search(text);
    expect(shownRows()).toEqual(rows);
    search('');
    expect(shownRows()).toEqual(['Château', 'Cellar', 'Rack']);
  });

  it('creates an option', () => {
    const [onSelect, handleAddNew] = [jest.fn(), jest.fn()];
    openSheet({ type: 'SelectListAndTextInput', options: [], onSelect, handleAddNew });
    search(' Attic ');
    fireEvent.press(row('Attic'));
    expect(onSelect).toHaveBeenCalledWith({ label: 'Attic', value: 'Attic' });
    expect(handleAddNew).toHaveBeenCalledWith({ newOption: 'Attic' });
  });
});

describe('a drop-down', () => {
  it.each([
    ['a text', { value: 'Corkwell &#38; Daughters' }, 'Corkwell & Daughters'],
    ['an option without a label', { value: { label: '', value: 'bin' } }, 'bin'],
    ['a bare number', { value: 12 }, 'Please Select...'],
    ['a number with a name', { value: 12, getValueLabel: (value: unknown) => `No. ${String(value)}` }, 'No. 12'],
    ['nothing', { value: '', placeholder: 'Pick' }, 'Pick'],
  ])('shows a text or the placeholder for %s', (_, props, text) => {
    render(<DropDown<unknown> {...props} />, { wrapper });
    expect(screen.getByTestId('dropdown-input')).toHaveAccessibilityValue({ text });
  });

  it('passes on the value of the selected option', () => {
    const setValue = jest.fn();
    render(<DropDown label="Size" options={options(2)} setValue={setValue} />, { wrapper });
    fireEvent.press(screen.getByLabelText('Size dropdown'));
    fireEvent.press(row('Option 1'));
    expect(setValue).toHaveBeenCalledWith(1);
  });

  it('doesn’t open while it is disabled', () => {
    render(<DropDown disabled error options={options(2)} />, { wrapper });
    fireEvent.press(screen.getByTestId('dropdown-input'));
    expect(sheet()).toBeNull();
  });
});
