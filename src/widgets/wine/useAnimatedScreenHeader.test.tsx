import { renderHook } from '@testing-library/react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { useAnimatedScreenHeader } from './useAnimatedScreenHeader';

const mockSetOptions = jest.fn();
const mockNavigation = { setOptions: mockSetOptions };
jest.mock('expo-router', () => ({ useNavigation: () => mockNavigation }));

it('sets a new header when its texts change, not on scroll', () => {
  const title = 'Your Bottles';
  const hook = renderHook((animatedText: string) => useAnimatedScreenHeader({ title, animatedText }), {
    initialProps: '',
  });
  for (const y of [-20, 30, 500]) {
    hook.result.current.handleScroll({
      nativeEvent: { contentOffset: { x: 0, y } },
    } as NativeSyntheticEvent<NativeScrollEvent>);
  }
  hook.rerender('');
  expect(mockSetOptions).toHaveBeenCalledTimes(1);
  hook.rerender('2015 Quill');
  expect(mockSetOptions).toHaveBeenCalledTimes(2);
});
