import { queueNavigation } from './queueNavigation';

jest.unmock('./queueNavigation');

it('navigates in order and within a frame, although Android runs the timers of one event in any order', () => {
  const timers: (() => void)[] = [];
  jest.spyOn(globalThis, 'setTimeout').mockImplementation((run) => timers.push(run) as never);
  const order: string[] = [];
  const open = (screen: string) => queueNavigation(() => order.push(screen));

  open('home');
  queueNavigation(() => {
    order.push('tabs');
    open('search');
  });
  open('wine');
  open('form');
  for (const run of [...timers].reverse()) run();
  expect(order).toEqual(['home', 'tabs', 'search', 'wine', 'form']);
});
