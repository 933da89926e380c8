import { constructStringFromValues } from './constructStringFromValues';

it('joins all values except missing ones', () => {
  const values = ['Cellar', null, '', 'Cellar', undefined, 'Rack'];
  expect(constructStringFromValues({ values })).toBe('Cellar, Cellar, Rack');
  expect(
    constructStringFromValues({ values: [0, undefined, 5], joinString: '\n', formatFn: (cost) => `$${cost}` }),
  ).toBe('$0\n$5');
});
