import { act } from '@testing-library/react-native';
import { router, type Href } from 'expo-router';
import * as routerInternals from 'expo-router/build/fork/getStateFromPath';
import { renderRouter } from 'expo-router/testing-library';

it('the router calls `getStateFromPath` on the module object, so that the app can patch it', () => {
  const search = jest.spyOn(routerInternals, 'getStateFromPath');
  renderRouter({ home: () => null, 'wine/details': () => null }, { initialUrl: '/home' });
  search.mockClear();
  act(() => router.push('/wine/details' as Href));
  expect(search).toHaveBeenCalled();
});
