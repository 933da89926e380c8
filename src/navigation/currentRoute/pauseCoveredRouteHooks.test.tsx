import { act } from '@testing-library/react-native';
import { router, Stack, usePathname, type Href } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';

import { pauseCoveredRouteHooks } from './pauseCoveredRouteHooks';

pauseCoveredRouteHooks();

const renders: string[] = [];

function Screen() {
  const path = usePathname();
  useEffect(() => void renders.push(path));
  return null;
}

it("doesn't re-render a screen when another one covers it, or when it regains focus", () => {
  renderRouter(
    { _layout: () => <Stack />, list: Screen, 'wine/_layout': () => <Stack />, 'wine/details': Screen },
    { initialUrl: '/list' },
  );
  renders.length = 0;
  act(() => router.push('/wine/details' as Href));
  act(() => router.back());
  expect(renders).toEqual(['/wine/details']);
});
