import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

import { watchConnection } from '.';

jest.mock('@react-native-community/netinfo', () => ({ addEventListener: jest.fn() }));

it.each([
  ['the start, told twice', [true, null, true, true], [true]],
  ['a start offline, then a connection', [null, null, false, false, true, null, true, true], [false, true]],
  ['a network without internet, until it has some', [true, null, true, false, true, true], [true, true]],
])('reports %s', (_, seen, reports) => {
  const onChange = jest.fn();
  watchConnection(onChange);
  const tell = jest.mocked(NetInfo.addEventListener).mock.lastCall![0];
  for (let i = 0; i < seen.length; i += 2) {
    tell({ isConnected: seen[i], isInternetReachable: seen[i + 1] } as NetInfoState);
  }
  expect(onChange.mock.calls.flat()).toEqual(reports);
});
