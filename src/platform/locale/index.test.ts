import { getLocales, type Locale } from 'expo-localization';
import { AppState } from 'react-native';

jest.mock('expo-localization', () => ({ getLocales: jest.fn() }));

it('asks the system once, and again after the member was away', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { getDeviceLanguage, getExpoLocale } = jest.requireActual<typeof import('.')>('.');
  const changeState = listen.mock.calls[0]![1];
  const speak = (languageTag: string, languageCode: string) =>
    jest.mocked(getLocales).mockReturnValue([{ languageTag, languageCode } as Locale]);

  speak('de-CH', 'de');
  expect([getExpoLocale(), getDeviceLanguage()]).toEqual(['de-CH', 'de']);
  expect(getLocales).toHaveBeenCalledTimes(1);

  changeState('background');
  speak('fr-CH', 'fr');
  changeState('active');
  expect([getExpoLocale(), getDeviceLanguage()]).toEqual(['fr-CH', 'fr']);
});
