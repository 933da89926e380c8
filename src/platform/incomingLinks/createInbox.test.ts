import { createInbox } from './createInbox';

beforeEach(() => void jest.useFakeTimers());

it('delivers the last link that arrived early, dedupes double presses, and hands over to the next listener', () => {
  const { deliver, watchLinks } = createInbox();
  const received: string[] = [];
  const press = (...links: string[]) => {
    received.length = 0;
    links.forEach(deliver);
    return [...received];
  };

  press('a', 'b');
  const stop = watchLinks((link) => received.push(link));
  expect(received).toEqual(['b']);
  expect(press('c', 'c', 'd', 'c')).toEqual(['c', 'd', 'c']);
  jest.advanceTimersByTime(2000);
  expect(press('c')).toEqual(['c']);
  const stopNext = watchLinks((link) => received.push(link));
  stop();
  expect(press('e')).toEqual(['e']);
  stopNext();
  expect(press('f')).toEqual([]);
});
