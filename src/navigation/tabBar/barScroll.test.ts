import { followBarScroll, initialBarScroll } from './barScroll';

const scrollThrough = (...offsets: number[]) => offsets.reduce(followBarScroll, initialBarScroll);

it.each([
  ['down by more than 20 points', [20, 30, 41], false],
  ['down by exactly 20 points after the turn', [20, 30, 40], true],
  ['down 15 points and up again', [15, 30, 15, 0], true],
  ['down, then steadily up', [100, 130, 120, 110, 99], true],
  ['down, then a little up', [100, 130, 120, 110], false],
  ['down, then to the top in one jump', [100, 130, 5], true],
  ['above the top and back', [-80, -30, 0], true],
  ['in steps too small to count', [100, 100.4, 100.8, 101.2], true],
])('scrolling %s (%j) shows the bar: %s', (_, offsets, showsBar) => {
  expect(scrollThrough(...offsets).showsBar).toBe(showsBar);
});
