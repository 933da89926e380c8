import NetInfo, { type NetInfoChangeHandler, type NetInfoState } from '@react-native-community/netinfo';

jest.mock('@react-native-community/netinfo', () => ({
  __esModule: true,
  default: { addEventListener: jest.fn(), configure: jest.fn() },
  NetInfoStateType: { unknown: 'unknown' },
}));

const { watchConnection } = jest.requireActual<typeof import('.')>('.');

it('reports no state before the system knows it', () => {
  const onChange = jest.fn();
  watchConnection(onChange);
  const [report] = jest.mocked(NetInfo.addEventListener).mock.lastCall as [NetInfoChangeHandler];
  for (const [type, isConnected] of Object.entries({ unknown: false, wifi: true, none: false })) {
    report({ type, isConnected } as NetInfoState);
  }
  expect(onChange.mock.calls).toEqual([[true], [false]]);
});
