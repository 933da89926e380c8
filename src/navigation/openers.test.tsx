import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';

import { IntlForTests } from '@/localisation/IntlForTests';
import { track } from '@/analytics/testing/track';
import { sendMessage } from '@/store/messages/sendMessage';

import { useNavigateToWineDetails } from './opening/useNavigateToWineDetails';
import { useOnPressAvatar } from './opening/useOnPressAvatar';
import { useOnPressReport } from './opening/useOnPressReport';

jest.unmock('@/navigation/opening/openRoute');
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const Screen = () => null;
const wine = { reportInformation: { type: 'wine', iWine: '5' } };
const note = { reportInformation: { type: 'note', iNote: '6' } };

/** Renders a screen that uses the hook, runs the opener and returns the resulting path. */
function open(useOpener: () => () => void, start = '/list') {
  let press = () => {};
  function Root() {
    const opener = useOpener();
    useEffect(() => {
      press = opener;
    });
    return <Stack />;
  }
  const tree = {
    _layout: Root,
    list: Screen,
    reportAnIssue: Screen,
    'profile/my': Screen,
    'user/profile': Screen,
    'wine/detailsRedesign': Screen,
  };
  const app = renderRouter(tree, { initialUrl: start, wrapper: IntlForTests });
  act(() => press());
  return decodeURIComponent(app.getPathnameWithParams()).replace('?initial=false', '');
}

it.each([
  ['the details of a wine', { iWine: 5 }, '/list', '/wine/detailsRedesign?wineId=5', true],
  ['nothing without a wine', { iWine: 0 }, '/list', '/list', false],
  [
    'other details in the same screen',
    { iWine: 5 },
    '/wine/detailsRedesign?wineId=4',
    '/wine/detailsRedesign?wineId=5',
    false,
  ],
  [
    'other details on top with shouldPush',
    { iWine: 5, shouldPush: true },
    '/wine/detailsRedesign?wineId=4',
    '/wine/detailsRedesign?wineId=5',
    true,
  ],
])('opens %s', (_, request, start, path, canGoBack) => {
  const useOpener = () => {
    const { navigateToWineDetails } = useNavigateToWineDetails();
    return () => navigateToWineDetails(request);
  };
  expect(open(useOpener, start)).toBe(path);
  expect(router.canGoBack()).toBe(canGoBack);
});

it.each([
  ["the member's own profile", { iUser: 7, isMyProfile: true }, '/profile/my'],
  ["another member's profile", { iUser: 3 }, '/user/profile?userId=3'],
  ['no profile without a member', {}, '/list'],
])('a pressed avatar opens %s', (_, member, path) => {
  const analyticsMeta = { category: 'social' };
  expect(open(() => useOnPressAvatar({ ...member, analyticsMeta }).onPressAvatar)).toBe(path);
  expect(track).toHaveBeenCalledWith('press user avatar', { category: 'social', screen_name: '/list' });
});

it.each([
  ['the given item', wine, note, note],
  ['the default item', wine, undefined, wine],
])('reports %s', (_, defaults, params, reported) => {
  const useOpener = () => {
    const { onPressReport } = useOnPressReport(defaults);
    return () => onPressReport(params);
  };
  expect(open(useOpener)).toBe(`/reportAnIssue?reportInformation=${JSON.stringify(reported.reportInformation)}`);
});

it('shows an error when there is nothing to report', () => {
  expect(open(() => useOnPressReport({ reportInformation: { type: '' } }).onPressReport)).toBe('/list');
  expect(sendMessage).toHaveBeenCalledWith(expect.objectContaining({ type: 'error' }));
});
