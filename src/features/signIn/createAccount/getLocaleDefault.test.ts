import { getExpoLocale } from '@/platform/locale';

import { getLocaleDefault } from './getLocaleDefault';

jest.mock('@/platform/locale');

it.each([
  ['en-GB', 'en-GB'],
  ['zh-Hant-TW', 'zh-Hant-TW'],
  ['fr', 'fr-FR'],
  ['sr', 'sr-Latn'],
  ['tlh', 'en-US'],
  [undefined, 'en-US'],
])('signs up a device with the locale %s as %s', (deviceLocale, locale) => {
  jest.mocked(getExpoLocale).mockReturnValue(deviceLocale);
  expect(getLocaleDefault()).toBe(locale);
});
