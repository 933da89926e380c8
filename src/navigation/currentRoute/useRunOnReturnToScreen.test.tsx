import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect, useState } from 'react';

import { useRunOnReturnToScreen } from './useRunOnReturnToScreen';

const onReturn = jest.fn();
let setCount = (_count: number) => {};

function List() {
  const [count, set] = useState(0);
  useEffect(() => {
    setCount = set;
  }, []);
  useRunOnReturnToScreen(() => onReturn(count));
  return null;
}

beforeEach(() => onReturn.mockClear());

it("runs on each return, with the screen's latest state", () => {
  renderRouter({ _layout: () => <Stack />, list: List, details: () => null }, { initialUrl: '/list' });
  act(() => setCount(1));
  expect(onReturn).not.toHaveBeenCalled();
  for (const count of [2, 3]) {
    act(() => router.push('/details'));
    act(() => setCount(count));
    act(() => router.back());
  }
  expect(onReturn.mock.calls).toEqual([[2], [3]]);
});

it('runs when a screen that was mounted below another one is first shown', () => {
  const layout = { unstable_settings: { initialRouteName: 'list' }, default: () => <Stack /> };
  renderRouter({ _layout: layout, list: List, details: () => null }, { initialUrl: '/details' });
  expect(onReturn).not.toHaveBeenCalled();
  act(() => router.back());
  expect(onReturn).toHaveBeenCalledTimes(1);
});
