import { getCalendars, getLocales, type Calendar, type Locale } from 'expo-localization';
import { AppState } from 'react-native';

jest.mock('expo-localization', () => ({ getCalendars: jest.fn(), getLocales: jest.fn() }));

it('caches the system settings until the app returns to the foreground', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { getDeviceTimeZone, getExpoLocale } = jest.requireActual<typeof import('.')>('.');
  const changeState = listen.mock.calls[0]![1];
  const setUp = (languageTag: string, timeZone: string) => {
    jest.mocked(getLocales).mockReturnValue([{ languageTag } as Locale]);
    jest.mocked(getCalendars).mockReturnValue([{ timeZone } as Calendar]);
  };
  const read = () => [getExpoLocale(), getDeviceTimeZone()];

  setUp('de-CH', 'Europe/Zurich');
  expect([read(), read()]).toEqual(Array(2).fill(['de-CH', 'Europe/Zurich']));
  expect(getLocales).toHaveBeenCalledTimes(1);
  expect(getCalendars).toHaveBeenCalledTimes(1);

  changeState('background');
  setUp('fr-FR', 'Europe/Paris');
  changeState('active');
  expect(read()).toEqual(['fr-FR', 'Europe/Paris']);
});
