import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderWith } from '@/design-system/testing/renderWith';
import { VALUES } from '@/api/cellarCharts';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottomSheetModalContext } from '@/design-system/sheets/choices/BottomSheetModalContext';
import type { SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';

import { MyChartsScreen } from './MyChartsScreen';

const openModal = jest.fn<void, [SelectSheetRequest]>();

const responses: Record<string, unknown> = {
  '/ds/cellartime': [{ Date: Date.now() - 1000, Cellared: 3 }],
  '/ds/cellarHierarchy': { Children: [{ Name: 'Italy', Cellared: 3 }] },
  '/ds/drinkingwindow': [['2030', 2.5]],
};

type RespondToGroups = (groupBy: unknown) => MockResponse | Promise<MockResponse>;

async function open(respondToGroups: RespondToGroups, failing = '') {
  const requests = mockApi(({ request, query }) => {
    const path = request.replace('get ', '');
    if (path === failing) return { status: 500 };
    return path === '/ds/cellar'
      ? respondToGroups((query as { groupby: unknown }).groupby)
      : { status: 200, body: responses[path] };
  });
  renderWith(
    { preferences: preferencesSlice.reducer },
    <BottomSheetModalContext value={{ openModal }}>
      <MyChartsScreen />
    </BottomSheetModalContext>,
  );
  await screen.findByLabelText('2030 3');
  return requests;
}

/** The text is hidden from screen readers: the drop-down itself announces its value. */
const getField = (shown: string) => screen.getByText(shown, { includeHiddenElements: true });

async function choose(field: string, value: unknown) {
  fireEvent.press(getField(field));
  const { onSelect } = openModal.mock.lastCall?.[0] as {
    onSelect: (option: { label: string; value: unknown }) => void;
  };
  await act(async () => onSelect({ label: '', value }));
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

it('ignores stale responses after the member has chosen other groups', async () => {
  const late: Record<string, (response: MockResponse) => void> = {};
  const requests = await open((groupBy) =>
    groupBy === VALUES.VARIETY
      ? { status: 200, body: [['Syrah', 7]] }
      : new Promise((resolve) => (late[String(groupBy)] = resolve)),
  );
  expect(screen.getByLabelText('Syrah 7')).toBeOnTheScreen();

  await choose('Top Varieties', VALUES.REGION);
  expect(screen.queryByLabelText('Syrah 7')).toBeNull();
  await choose('Top Regions', VALUES.COLOR);
  await act(async () => late[VALUES.COLOR]?.({ status: 200, body: [['Red', 4]] }));
  await act(async () => late[VALUES.REGION]?.({ status: 200, body: [['Rhône', 7]] }));
  expect(getField('Top Colors')).toBeOnTheScreen();
  expect(screen.getByLabelText('Red 4')).toBeOnTheScreen();

  await choose('Twenty Years', 2);
  expect(getField('Two Years')).toBeOnTheScreen();
  expect(requests).toHaveLength(6);
});

it('shows an error for a failed chart, no drop-down without data, and the other charts', async () => {
  await open(() => ({ status: 200, body: [] }), '/ds/cellartime');
  expect(screen.getAllByText('Unable to load this chart')).toHaveLength(1);
  expect(screen.getAllByText('No data available')).toHaveLength(1);
  expect(screen.queryAllByTestId('dropdown-input')).toHaveLength(1);
  expect(screen.getByLabelText('Italy 3')).toBeOnTheScreen();
});
