import { followHeaderJump, followHeaderScroll, initialHeaderScroll } from './headerScroll';

const screen = { viewportHeight: 700, contentHeight: 9000, headerHeight: 100 };

const scrollThrough = (offsets: number[], sizes = screen) =>
  offsets.reduce((last, contentOffset) => followHeaderScroll(last, { ...sizes, contentOffset }), initialHeaderScroll);

it.each([
  ['the first movement at once', [100], 80],
  ['never more than the whole header', [100, 400], 100],
  ['back with the list', [400, 350], 60],
  ['a turn at once, then only after 10 points', [400, 397, 394, 391], 97.6],
  ['steadily after those', [400, 397, 394, 391, 385], 92.8],
  ['no trembling', [400, 401, 400], 100],
  ['a pull past the top as the top', [100, -60], 0],
  ['no bounce at the end', [400, 8290, 8240], 100],
  ['a way back to the top in steps too small to count', [11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0], 0],
])('follows %s', (_, offsets, hidden) => {
  expect(scrollThrough(offsets).hidden).toBeCloseTo(hidden);
});

it('comes back when the list becomes too short to be scrolled', () => {
  const hidden = scrollThrough([400]);
  expect(followHeaderScroll(hidden, { ...screen, contentOffset: 0, contentHeight: 500 }).hidden).toBe(0);
});

it('stays as it is while the list moves by itself, except at the top', () => {
  const hidden = scrollThrough([400]);
  const jumped = followHeaderJump(hidden, 250);
  expect(jumped.hidden).toBe(100);
  expect(followHeaderScroll(jumped, { ...screen, contentOffset: 250 }).hidden).toBe(100);
  expect(followHeaderJump(hidden, 0).hidden).toBe(0);
});
