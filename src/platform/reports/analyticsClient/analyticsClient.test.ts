jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// The client's queue restarts its timer forever.
jest.useFakeTimers();

// Without its native module, which only phones have, the library warns and falls back to JavaScript.
jest.spyOn(console, 'warn').mockImplementation();

it('identifies a member who is known before the client has started', async () => {
  const { createAnalyticsClient } = jest.requireActual<typeof import('.')>('./index');
  const client = createAnalyticsClient('token');
  client.identify('123');
  await expect(client.getDistinctId()).resolves.toBe('123');
});
