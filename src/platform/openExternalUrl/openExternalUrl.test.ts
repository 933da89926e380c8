import { Linking } from 'react-native';

import { openExternalUrl as openOnIphone } from './index.ios';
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

it("opens the app's own pages in the app on iPhones", async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const others = ['https://www.quorvel.com/m/terms', 'https://example.com/wine.asp?iWine=5', 'mailto:a@example.com'];
  for (const url of ['https://www.quorvel.com/wine.asp?iWine=5', ...others]) await openOnIphone(url);
  expect(openUrl.mock.calls.flat()).toEqual(['quorvel://wine.asp?iWine=5', ...others]);
});
