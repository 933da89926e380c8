import { openExternalUrl } from './index.web';

it('replaces the app with the page when the browser blocks a new window', async () => {
  const open = jest.fn<object | null, [string, string]>(() => ({}));
  const assign = jest.fn();
  Object.assign(globalThis, { open, location: { assign } });
  await openExternalUrl('https://example.com/list');
  expect(assign).not.toHaveBeenCalled();
  open.mockReturnValue(null);
  await openExternalUrl('https://example.com/list');
  expect(assign).toHaveBeenCalledWith('https://example.com/list');
});
