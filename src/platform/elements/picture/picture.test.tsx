import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Picture } from './index.web';

const show = (source: string) => <Picture accessibilityLabel="label" source={source} />;
const getPicture = () => screen.root.findAll(({ type }) => type === 'img')[0];
const lose = () => fireEvent(getPicture()!, 'error');

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(window, { addEventListener: jest.fn(), removeEventListener: jest.fn() });
});
afterEach(() => jest.useRealTimers());

it('asks again for a lost picture when a reused row comes back to it', () => {
  render(show('a.jpg'));
  lose();
  expect(getPicture()).toBeUndefined();
  screen.rerender(show('b.jpg'));
  screen.rerender(show('a.jpg'));
  expect(getPicture()?.props.src).toBe('a.jpg');
});

it('asks ever more rarely for a picture that stays lost', () => {
  render(show('a.jpg'));
  for (const pause of [5000, 10_000, 20_000]) {
    lose();
    act(() => jest.advanceTimersByTime(pause - 1));
    expect(getPicture()).toBeUndefined();
    act(() => jest.advanceTimersByTime(1));
    expect(getPicture()).toBeDefined();
  }
});
