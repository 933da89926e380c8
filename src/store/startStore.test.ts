import { startStore } from './startStore';
import { store } from './store';

jest.mock('@/platform/keyValueStore', () => ({ keyValueStore: { read: async () => [], write: async () => {} } }));
jest.mock('@/platform/secureStore', () => ({ secureStore: { read: async () => null, write: async () => {} } }));

it('starts every section from its initial state when nothing is stored', async () => {
  const persistor = startStore();
  await new Promise<void>((resolve) => {
    const finish = () => persistor.getState().bootstrapped && resolve();
    persistor.subscribe(finish);
    finish();
  });
  expect(Object.keys(store.getState())).toHaveLength(17);
});
