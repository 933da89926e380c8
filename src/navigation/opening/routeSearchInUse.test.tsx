import { act } from '@testing-library/react-native';
import { router, type Href } from 'expo-router';
import * as addresses from 'expo-router/build/fork/getStateFromPath';
import { renderRouter } from 'expo-router/testing-library';

it('replaces what the router asks', () => {
  const search = jest.spyOn(addresses, 'getStateFromPath');
  renderRouter({ home: () => null, 'wine/details': () => null }, { initialUrl: '/home' });
  search.mockClear();
  act(() => router.push('/wine/details' as Href));
  expect(search).toHaveBeenCalled();
});
