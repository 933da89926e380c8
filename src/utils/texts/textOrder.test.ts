import { compareTexts, sortTexts } from './textOrder';

it('sorts by the rules of the language', () => {
  expect(sortTexts(['zoo', 'Émile', 'eagle', 'Zoo', 'émile'])).toEqual(['eagle', 'émile', 'Émile', 'zoo', 'Zoo']);
  expect(sortTexts(['zoo', 'fox', 'Émile', 'Adder', 'fox'])).toEqual(['Adder', 'Émile', 'fox', 'fox', 'zoo']);
  expect(compareTexts('Émile', 'fox')).toBeLessThan(0);
  expect(compareTexts('new', 'new')).toBe(0);
});

it("sorts like `Intl.Collator`, even where that doesn't compare letter by letter", () => {
  const words = ['a', 'b', '中', 'Ω', '#', '9', "l'Or", 'l-or', 'lor', 'Lor', 'Östra', 'z'];
  const texts = words.flatMap((word) => [`${word} 1`, word, `x${word}`, `${word}-${word}`]);
  expect(sortTexts(texts)).toEqual([...texts].sort(new Intl.Collator().compare));
});

it('sorts a thousand names with fewer than 1500 slow comparisons, also when some were removed', async () => {
  const compare = jest.fn(new Intl.Collator().compare);
  jest.spyOn(Intl, 'Collator').mockReturnValue({ compare } as unknown as Intl.Collator);
  const names = Array.from({ length: 1000 }, (_, index) => `Château ${(index * 7919) % 1000}`);
  await jest.isolateModulesAsync(async () => {
    const isolated = await import('./textOrder');
    for (const removed of [0, 1, 2]) isolated.sortTexts(names.slice(removed));
  });
  expect(compare.mock.calls.length).toBeLessThan(1500);
});
