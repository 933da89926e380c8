import { speak } from './index.web';

it('announces all errors that a form shows at the same time, each text once', () => {
  jest.useFakeTimers();
  const spoken: string[] = [];
  const createElement = () => ({
    style: {},
    setAttribute: () => {},
    append: (...lines: { textContent: string }[]) => spoken.push(...lines.map(({ textContent }) => textContent)),
    remove: () => {},
  });
  Object.assign(globalThis, { document: { body: { append: () => {} }, createElement } });

  ['No such address', 'Too long', 'Too long'].forEach((error) => speak(error, true));
  jest.runAllTimers();
  expect(spoken).toEqual(['No such address', 'Too long']);
  speak('Too long', true);
  jest.runAllTimers();
  expect(spoken).toHaveLength(3);
});
