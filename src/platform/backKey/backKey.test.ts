import { getLastOrder, isBlockedSince, watchBackKey } from './index.web';

it('calls the latest watcher first, and stops at the first that keeps the screen open', () => {
  const [below, dialog, emptyForm] = [jest.fn(() => true), jest.fn(() => true), jest.fn(() => false)];
  watchBackKey(below);
  const start = getLastOrder();
  const stop = watchBackKey(dialog);
  watchBackKey(emptyForm);
  expect(isBlockedSince(start)).toBe(true);
  stop();
  expect(isBlockedSince(start)).toBe(false);
  expect(emptyForm).toHaveBeenCalledTimes(2);
  expect(dialog).toHaveBeenCalledTimes(1);
  expect(below).not.toHaveBeenCalled();
});
