import { renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { useCentredMargin } from './useCentredMargin';

jest.mock('@/platform/deviceType/useIsTabletLandscape', () => ({ useIsTabletLandscape: () => true }));

it.each([
  [1000, 0, 150],
  [640, 0, 0],
  [640, 28, 28],
])('in a window %d wide, with a minimum margin of %d, leaves %d', (width, minMargin, margin) => {
  Dimensions.set({ window: { ...Dimensions.get('window'), width } });
  const { result } = renderHook(() => useCentredMargin(minMargin));
  expect(result.current).toEqual({ marginHorizontal: margin });
});
