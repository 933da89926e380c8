import { followHeaderJump, followHeaderScroll, initialHeaderScroll } from './headerScroll';

const screen = { viewportHeight: 700, contentHeight: 9000, headerHeight: 100 };

const scrollThrough = (offsets: number[], sizes = screen) =>
  offsets.reduce((last, contentOffset) => followHeaderScroll(last, { ...sizes, contentOffset }), initialHeaderScroll);

it.each([
  ['follows the first movement immediately', [100], 80],
  ['hides at most the whole header', [100, 400], 100],
  ['comes back as the list scrolls up', [400, 350], 60],
  ['follows a change of direction immediately, then pauses for 10 points', [400, 397, 394, 391], 97.6],
  ['follows continuously after those 10 points', [400, 397, 394, 391, 385], 92.8],
  ['ignores jitter', [400, 401, 400], 100],
  ['treats a pull past the top as the top', [100, -60], 0],
  ['ignores the bounce at the end', [400, 8290, 8240], 100],
  ['shows completely at the top, even after steps too small to count', [11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0], 0],
])('%s', (_, offsets, hidden) => {
  expect(scrollThrough(offsets).hidden).toBeCloseTo(hidden);
});

it('comes back when the list becomes too short to scroll', () => {
  const hidden = scrollThrough([400]);
  expect(followHeaderScroll(hidden, { ...screen, contentOffset: 0, contentHeight: 500 }).hidden).toBe(0);
});

it('ignores programmatic scrolls, except at the top', () => {
  const hidden = scrollThrough([400]);
  const jumped = followHeaderJump(hidden, 250);
  expect(jumped.hidden).toBe(100);
  expect(followHeaderScroll(jumped, { ...screen, contentOffset: 250 }).hidden).toBe(100);
  expect(followHeaderJump(hidden, 0).hidden).toBe(0);
});
