import { act, renderHook } from '@testing-library/react-native';

import { sentRecords } from '@/platform/reports/sentRecords';

import { useAdjustSetup } from './useAdjustSetup';

let mockClient = {};
jest.mock('./MixpanelProvider', () => ({ useMixpanel: () => ({ mixpanel: mockClient }) }));

const start = async (client: object) => {
  sentRecords.length = 0;
  mockClient = client;
  const { unmount } = renderHook(useAdjustSetup);
  await act(async () => {});
  return { unmount, operations: () => sentRecords.map(({ operation }) => operation) };
};

it('starts with the analytics id, and stops when the root layout unmounts', async () => {
  const { unmount, operations } = await start({ getDistinctId: async () => 'id-1' });
  expect(sentRecords[0]?.details[1]).toEqual({ mixpanel_uuid: 'id-1' });
  unmount();
  expect(operations()).toEqual(['start', 'stop']);
});

it.each([
  ['is missing', {}],
  [
    'returns no id',
    {
      getDistinctId: async () => {
        throw new Error('no storage');
      },
    },
  ],
])('stays off while the client %s', async (_, client) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { operations } = await start(client);
  expect(operations()).toEqual([]);
});
