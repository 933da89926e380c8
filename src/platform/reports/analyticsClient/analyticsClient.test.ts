jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// The client's queue asks for the time for ever.
jest.useFakeTimers();

// Without the library's native half, which only a phone has, it says so and does the work itself.
jest.spyOn(console, 'warn').mockImplementation();

it('identifies a member who is known before the client has started', async () => {
  const { createAnalyticsClient } = jest.requireActual<typeof import('.')>('./index');
  const client = createAnalyticsClient('token');
  client.identify('123');
  await expect(client.getDistinctId()).resolves.toBe('123');
});
