import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import type { MyProfile } from '@/api/records/profile';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import { goBack, openedScreen, setOptions } from '@/navigation/testing/expoRouter';
import { sentRecords } from '@/platform/reports/sentRecords';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { appStore } from '@/store/testing/appStore';

import { InsightsScreen } from './InsightsScreen';

const press = async (name: string | RegExp) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
};
const getAvailable = () => screen.getAllByRole('button', { name: /this|similar/ }).map(({ children }) => children);
const getHeight = () => setOptions.mock.lastCall?.[0].snapPoints[0];

const open = async (response: MockResponse, params: Record<string, string> = {}) => {
  openedScreen.params = { iWine: '5', ...params };
  const requests = mockApi(() => response);
  renderWith(appStore, <InsightsScreen />);
  await act(async () => {});
  return requests;
};

const similar = (name: string) => ({
  iMasterFamily: 1,
  name,
  similarity: 's',
  variety: 'v',
  sub_region: 'r',
  summary: 'm',
});

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  setOptions.mockClear();
  sentRecords.length = 0;
});

it('shows the answer, sends a rating, and shows the answer again on return', async () => {
  const requests = await open({ status: 200, body: { data: '# Lamb' } });
  // The question about similar wines is only offered with its feature enabled.
  expect(getAvailable()).toHaveLength(3);
  await press('What food pairs well with this?');
  expect(getHeight()).toBe('92%');
  expect(screen.getByText('Lamb')).toBeVisible();
  expect(getAvailable()).toHaveLength(1);

  await press('Thumbs Down');
  expect(getHeight()).toBe('44%');
  expect(screen.queryByText('Lamb')).toBeNull();
  mockApi((request) => {
    requests.push(request);
    return { status: 200, body: { data: 'Feedback added successfully.' } };
  });
  await press('Submit');
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(requests.map(({ request }) => request)).toEqual([
    'get /insights/foodpairing/5',
    'post /insights/foodpairing/5/feedback',
  ]);
  expect(JSON.parse(String(requests[1]?.body))).toEqual({ thumbsup: 0, feedback: '' });

  screen.unmount();
  await open({ status: 200 }, { shouldClearInsights: 'false', snapPoint: '92%' });
  expect(screen.getByText('Lamb')).toBeVisible();
  expect(screen.queryByText('Was this helpful?')).toBeNull();
  await press('go back');
  expect(getAvailable()).toHaveLength(3);
});

it.each<[string, MockResponse, string]>([
  ['a rejection', { status: 500, body: { error: 'failed' } }, 'Error fetching insights.'],
  ['an empty answer', { status: 200 }, 'Something went wrong.'],
])('shows an error after %s, and offers all questions again', async (_, response, text) => {
  await open(response);
  await press('Will I like this?');
  expect(screen.getByText(new RegExp(`^${text}`))).toBeVisible();
  expect(screen.queryByText('Was this helpful?')).toBeNull();
  await press('Reset Options');
  expect(getAvailable()).toHaveLength(3);
});

it('shows similar wines, and tracks when one is expanded, but not when it is collapsed', async () => {
  const FeatureMemberships = [{ name: 'tolvane-similar', isEnabled: true }] as MyProfile['FeatureMemberships'];
  appStore.dispatch(fetchMyProfileThunk.fulfilled({ iUser: 1, FeatureMemberships } as MyProfile, 'id', undefined));
  await open({ status: 200, body: { data: [similar('Quill'), similar('Quillet')] } });
  await press('Show me similar wines');
  expect(getHeight()).toBe('92%');
  expect(screen.queryByText('What would you like to know?')).toBeNull();
  await press(/^Quillet/);
  await press(/^Quillet/);
  expect(jest.mocked(track).mock.calls.filter(([event]) => event === 'press wine accordion')).toEqual([
    [expect.any(String), expect.objectContaining({ index: 1, label: 'Quillet', iWine: 5, iMasterFamily: 1 })],
  ]);
});
