import { act } from '@testing-library/react-native';
import { router, Stack, type Href } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';

import { useReadRoute } from './useReadRoute';

let readRoute: ReturnType<typeof useReadRoute>;
let renderCount = 0;

function Row() {
  const read = useReadRoute();
  useEffect(() => {
    renderCount += 1;
    readRoute = read;
  });
  return null;
}

const tree = {
  _layout: () => <Stack />,
  '(tabs)/_layout': () => <Tabs />,
  '(tabs)/(home)/_layout': () => <Stack />,
  '(tabs)/(home)/home': Row,
  '(tabs)/(home)/inAppMessages': () => null,
  'wine/_layout': () => <Stack />,
  'wine/details': () => null,
};

it('reads the current route without re-rendering on navigation', () => {
  const app = renderRouter(tree, { initialUrl: '/home' });
  const renderCountBefore = renderCount;
  const places = [readRoute()];
  for (const path of ['/inAppMessages', '/wine/details?wineId=1']) {
    act(() => router.push(path as Href));
    places.push(readRoute());
  }
  expect(places).toEqual([
    { pathName: '/home', tab: '(home)' },
    { pathName: '/inAppMessages', tab: '(home)' },
    { pathName: app.getPathname(), tab: undefined },
  ]);
  expect(renderCount).toBe(renderCountBefore);
});
