import { configureStore } from '@reduxjs/toolkit';
import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';
import { Provider, useSelector } from 'react-redux';

import { followInFront } from './FollowInFront';

const store = configureStore({
  reducer: { count: (count: number = 0, { type }: { type: string }) => count + Number(type === 'add') },
});
const add = () => act(() => void store.dispatch({ type: 'add' }));

let drawn: number[] = [];

function Counter() {
  const count = useSelector((state: ReturnType<typeof store.getState>) => state.count);
  useEffect(() => void drawn.push(count));
  return null;
}

const tree = {
  _layout: () => (
    <Provider store={store}>
      <Stack screenLayout={followInFront} />
    </Provider>
  ),
  counter: Counter,
  details: () => null,
};

it('draws a covered screen anew when the app is idle or the member returns, never later', () => {
  jest.useFakeTimers();
  renderRouter(tree, { initialUrl: '/counter' });
  add();
  expect(drawn).toEqual([0, 1]);

  act(() => router.push('/details'));
  drawn = [];
  add();
  add();
  expect(drawn).toEqual([]);
  act(() => jest.runOnlyPendingTimers());
  expect(drawn).toEqual([3]);

  add();
  act(() => router.back());
  expect(drawn.at(-1)).toBe(4);
});
