import { queueNavigation } from './queueNavigation';

jest.unmock('./queueNavigation');

it('navigates in order, although Android runs the timers of one event in any order', () => {
  let timers: (() => void)[] = [];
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
  while (timers.length) {
    const [first, ...others] = timers;
    timers = [];
    for (const run of [first!, ...others.reverse()]) run();
  }
  expect(order).toEqual(['home', 'tabs', 'search', 'wine', 'form']);
});
