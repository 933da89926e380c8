import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { startTransition, Suspense, use, useState } from 'react';

import { IntlForTests } from '@/localisation/IntlForTests';

import { Text } from '../text/Text';
import { CardListItem } from './CardListItem';
import { FilterableMultiSelect } from './filterable/FilterableMultiSelect';
import { ListItem } from './ListItem';
import { LongRows } from './longRows/LongRows';
import { RowList } from './RowList';
import { createScrollWindow, ScrollWindowContext } from './longRows/scrollWindow';

jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () =>
  jest.requireActual('@/design-system/testing/tallList'),
);

describe('the list of filter values', () => {
  const onChange = jest.fn();
  function Filter() {
    const [selected, setSelected] = useState<string[]>(['Syrah']);
    const change = (option: string, isOn: boolean) => {
      onChange(option, isOn);
      setSelected(isOn ? [...selected, option] : selected.filter((other) => other !== option));
    };
    return <FilterableMultiSelect onChange={change} options={['Syrah', 'Rosé d’Été', 'Merlot']} selected={selected} />;
  }
  const labels = () => screen.queryAllByText(/^(Syrah|Rosé.*|Merlot)$/).map(({ props }) => props.children);
  const search = (text: string) => fireEvent.changeText(screen.getByTestId('search-input'), text);

  it('selects and deselects', () => {
    render(<Filter />, { wrapper: IntlForTests });
    fireEvent.press(screen.getByText('Merlot'));
    expect(onChange).toHaveBeenLastCalledWith('Merlot', true);
    fireEvent.press(screen.getByText('Syrah'));
    expect(onChange).toHaveBeenLastCalledWith('Syrah', false);
    expect(screen.getByRole('button', { selected: true })).toHaveTextContent(/Merlot/);
  });

  it('is filtered by a search, and returns to its own order', () => {
    render(<Filter />, { wrapper: IntlForTests });
    for (const text of ['rose', 'sé ', "d'é"]) {
      search(text);
      expect(labels()).toEqual(['Rosé d’Été']);
    }
    search('zinfandel');
    expect(screen.getByText('No results')).toBeVisible();
    search('');
    expect(labels()).toEqual(['Syrah', 'Rosé d’Été', 'Merlot']);
  });
});

it('shows options that arrive after the list has opened', () => {
  const ui = (options: string[]) => <FilterableMultiSelect onChange={jest.fn()} options={options} selected={[]} />;
  render(ui([]), { wrapper: IntlForTests });
  expect(screen.getByText('No results')).toBeVisible();
  screen.rerender(ui(['Syrah']));
  expect(screen.getByText('Syrah')).toBeVisible();
});

it('renders only the rows near the visible part of a long list', () => {
  const scrollWindow = createScrollWindow();
  scrollWindow.resize(480);
  const rows = Array.from({ length: 1000 }, (_, index) => index);
  render(
    <ScrollWindowContext.Provider value={scrollWindow}>
      <LongRows estimatedRowHeight={48} renderRow={(row) => <Text key={row}>{`row ${row}`}</Text>} rows={rows} />
    </ScrollWindowContext.Provider>,
  );
  const getRenderedRows = () => screen.getAllByText(/^row/).map(({ props }) => Number(props.children.slice(4)));
  expect(getRenderedRows()).toEqual(rows.slice(0, 16));
  act(() => scrollWindow.scrollTo(500 * 48));
  expect(getRenderedRows()[0]).toBeLessThanOrEqual(495);
  expect(getRenderedRows().at(-1)).toBeGreaterThanOrEqual(514);
  expect(getRenderedRows().length).toBeLessThan(40);
});

it.each([
  ['a text', 'Cellar', 'LocationCellar'],
  ['0', 0, undefined],
  ['nothing', undefined, undefined],
])('shows a card value unless it is empty or 0: %s', (_, value, shown) => {
  render(<CardListItem label="Location" value={value} />);
  if (shown) expect(screen.root).toHaveTextContent(shown);
  else expect(screen.toJSON()).toBeNull();
});

it('renders only the badge in a slot that also has a value and a text', () => {
  render(
    <ListItem right={[<ListItem.Item key="slot" badge="New" text={{ title: 'Title', subtitle: 0 }} value="12" />]} />,
  );
  expect(screen.root).toHaveTextContent('New');
});

it('keeps its rows after React has abandoned a render with other rows', async () => {
  const never = new Promise<never>(() => {});
  const Late = () => use(never);
  let show = (_: string[]) => {};
  let setLabel = (_: string) => {};
  function Rows() {
    const [rows, setRows] = useState(['Syrah']);
    const [label, changeLabel] = useState('red');
    show = setRows;
    setLabel = changeLabel;
    return (
      <>
        <RowList
          data={rows}
          extraData={label}
          getItemType={(row) => row.length}
          renderItem={({ item, extraData }) => <Text>{`${extraData} ${item}`}</Text>}
        />
        {rows.length > 1 && <Late />}
      </>
    );
  }
  render(
    <Suspense>
      <Rows />
    </Suspense>,
  );
  await act(async () => startTransition(() => show(['Syrah', 'Merlot', 'Malbec'])));
  await act(async () => setLabel('dark'));
  expect(screen.getByText('dark Syrah')).toBeOnTheScreen();
});

it('lays out its rows again when one changes its size, and ignores the size of a removed one', () => {
  jest.useFakeTimers();
  const onLayoutRows = jest.fn();
  const ui = (rows: string[]) => (
    <RowList data={rows} onCommitLayoutEffect={onLayoutRows} renderItem={({ item }) => <Text>{item}</Text>} />
  );
  render(ui(['Syrah', 'Merlot']));
  const { onLayout } = screen.UNSAFE_getAllByProps({ index: 1 }).at(-1)!.props;
  const countLayouts = (height: number) => {
    onLayoutRows.mockClear();
    act(() => void onLayout({ nativeEvent: { layout: { width: 400, height } } }));
    return onLayoutRows.mock.calls.length;
  };
  expect(countLayouts(150)).toBe(1);
  screen.rerender(ui(['Syrah']));
  expect(countLayouts(200)).toBe(0);
});
