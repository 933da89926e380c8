import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { renderWith } from '@/design-system/testing/renderWith';
import { snackbarSlice } from '@/store/messages/snackbarSlice';

import { ActionQueueFooter } from './ActionQueueFooter';
import { BulkEditHeader } from './BulkEditHeader';
import { BulkEditModeProvider, useBulkEditMode } from './BulkEditModeProvider';
import { BulkImportListHeader } from './BulkImportListHeader';
import { useSelectableList } from './useSelectableList';

const mockGoBack = jest.fn();
jest.mock('@/navigation/opening/useGoBack', () => ({ useGoBack: () => mockGoBack }));
jest.mock('@/navigation/currentRoute/useAppPathName', () => ({ useAppPathName: () => '/action/actionQueue' }));

beforeEach(() => jest.clearAllMocks());

const slices = { snackbar: snackbarSlice.reducer };

const events = () => track.mock.calls.map(([event]) => event as string);

describe('the selection', () => {
  const startList = (options: string[], initialSelection?: string[]) =>
    renderHook((listed: string[]) => useSelectableList({ options: listed, initialSelection }), {
      initialProps: options,
    });
  type List = ReturnType<typeof startList>['result'];
  const read = ({ current: { selected, hasSelectedAll } }: List) => [[...selected].join(''), hasSelectedAll];

  it('toggles single items, and selects all or none', () => {
    const { result } = startList(['a', 'b', 'c'], ['b']);
    const toggle = result.current.handleToggleItem;
    act(() => {
      toggle('c');
      toggle('a');
      toggle('b');
    });
    expect(read(result)).toEqual(['ca', false]);
    act(() => result.current.handleToggleAll());
    expect(read(result)).toEqual(['abc', true]);
    act(() => result.current.handleToggleAll());
    expect(read(result)).toEqual(['', false]);
    act(() => result.current.handleToggleAll(true));
    expect(read(result)).toEqual(['abc', true]);
  });

  it('drops items that leave the list', () => {
    const { result, rerender } = startList(['a', 'b'], ['a', 'b']);
    rerender(['b', 'c']);
    expect(read(result)).toEqual(['b', false]);
    rerender([]);
    expect(read(result)).toEqual(['', false]);
  });
});

it('reports each change of the mode once, even if it is requested twice', () => {
  const { result } = renderHook(useBulkEditMode, { wrapper: BulkEditModeProvider });
  const enter = result.current.toggleMode!;
  act(() => {
    enter();
    enter();
  });
  expect(result.current.isEditing).toBe(true);
  act(() => result.current.toggleMode!());
  act(enter);
  expect(result.current.isEditing).toBe(true);
  expect(events()).toEqual(['enter bulk edit', 'exit bulk edit', 'enter bulk edit']);
});

it('has no mode outside of a provider', () => expect(renderHook(useBulkEditMode).result.current).toEqual({}));

const analyticsMeta = { container_name: 'add bottles queue' };

it('acts on the whole list, or on the selected items', () => {
  const onPrimaryActionPress = jest.fn();
  const onEditBulkPress = jest.fn();
  const selected = new Set(['b', 'a']);
  const footer = { analyticsMeta, onEditBulkPress, onPrimaryActionPress, primaryActionLabel: 'Add to Cellar' };
  const list = (ids: ReadonlySet<string>, loading = false) => (
    <BulkEditModeProvider>
      <BulkEditHeader analyticsMeta={analyticsMeta} title="Queue" />
      <ActionQueueFooter {...footer} loading={loading} selected={ids} />
    </BulkEditModeProvider>
  );
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  const { rerender } = renderWith(slices, list(selected));
  press('Add to Cellar');
  expect(onPrimaryActionPress).toHaveBeenLastCalledWith();
  press('close');
  expect(mockGoBack).toHaveBeenCalledTimes(1);

  press('Enter bulk edit mode');
  expect(screen.queryByRole('button', { name: 'close' })).toBeNull();
  press('Add to Cellar (2)');
  expect(onPrimaryActionPress).toHaveBeenLastCalledWith(['b', 'a']);
  press('Edit (2)');
  expect(onEditBulkPress).toHaveBeenCalledWith(selected);
  expect(events()).toEqual([
    'press primary action',
    'press',
    'enter bulk edit',
    'press primary action',
    'press secondary action',
  ]);
  expect(track).toHaveBeenLastCalledWith(
    'press secondary action',
    expect.objectContaining({ ...analyticsMeta, variant: 'bulk edit', label: 'Edit (2)' }),
  );

  rerender(list(selected, true));
  expect(screen.getByRole('button', { name: 'Edit (2)' })).toBeDisabled();
  rerender(list(new Set()));
  expect(screen.queryByText(/Add to Cellar/)).toBeNull();
  press('Done');
  expect(screen.getByText('Add to Cellar')).toBeOnTheScreen();
});

it.each([
  [false, 'Select All', 'selected'],
  [true, 'Deselect All', 'unselected'],
])('toggles the selection from a header that is checked: %s', (isChecked, label, state) => {
  const onCheck = jest.fn();
  renderWith(slices, <BulkImportListHeader analyticsMeta={analyticsMeta} isChecked={isChecked} onCheck={onCheck} />);
  fireEvent.press(screen.getByRole('checkbox', { name: label, checked: isChecked }));
  expect(onCheck).toHaveBeenCalledWith();
  expect(track).toHaveBeenCalledWith('select all', expect.objectContaining({ ...analyticsMeta, state }));
});
