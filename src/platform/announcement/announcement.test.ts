import { announceForAccessibility } from './index.web';

it('announces all errors that a form shows at the same time, each text once', () => {
  jest.useFakeTimers();
  const announced: string[] = [];
  const createElement = () => ({
    style: {},
    setAttribute: () => {},
    append: (...lines: { textContent: string }[]) => announced.push(...lines.map(({ textContent }) => textContent)),
    remove: () => {},
  });
  Object.assign(globalThis, { document: { body: { append: () => {} }, createElement } });

  ['No such address', 'Too long', 'Too long'].forEach((error) => announceForAccessibility(error, true));
  jest.runAllTimers();
  expect(announced).toEqual(['No such address', 'Too long']);
  announceForAccessibility('Too long', true);
  jest.runAllTimers();
  expect(announced).toHaveLength(3);
});
