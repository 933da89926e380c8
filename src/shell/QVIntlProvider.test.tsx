import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { FormattedMessage, FormattedNumber, useIntl } from 'react-intl';
import { Provider } from 'react-redux';

import { prepareIntl } from '@/platform/intl';
import { getDeviceTimeZone, getExpoLocale } from '@/platform/locale';
import { preferencesSlice, setLocale } from '@/store/preferences/preferencesSlice';
import { useInternationalizedDate } from '@/store/preferences/useInternationalizedDate';

import { QVIntlProvider } from './QVIntlProvider';

jest.mock('@/platform/intl', () => ({ prepareIntl: jest.fn(() => Promise.resolve()) }));
jest.mock('@/platform/locale');
jest.mock('@/localisation/localizedStrings', () => {
  const counted = (noun: string) => ({ value: [{ type: 7 }, { type: 0, value: noun }] });
  const options = { one: counted(' wine'), other: counted(' wines') };
  return {
    loadLocalizedStrings: () => ({
      wines: [{ type: 6, value: 'count', offset: 0, pluralType: 'cardinal', options }],
    }),
  };
});

const wines = { id: 'wines' };

function Sample() {
  const { timeZone } = useIntl();
  const date = useInternationalizedDate(new Date('2024-03-05'));
  return (
    <Text testID="sample">
      {timeZone} {date} <FormattedNumber value={1234.5} /> <FormattedMessage {...wines} values={{ count: 0 }} />
    </Text>
  );
}

const start = async () => {
  const store = configureStore({ reducer: combineReducers({ preferences: preferencesSlice.reducer }) });
  render(
    <Provider store={store}>
      <QVIntlProvider>
        <Sample />
      </QVIntlProvider>
    </Provider>,
  );
  expect(screen.toJSON()).toBeNull();
  await act(async () => undefined);
  return (locale: string) => act(async () => void store.dispatch(setLocale(locale)));
};

const show = (text: string) => expect(screen.getByTestId('sample')).toHaveTextContent(text);

beforeEach(() => {
  jest.mocked(getDeviceTimeZone).mockReturnValue('Asia/Tokyo');
  jest.mocked(getExpoLocale).mockReturnValue(undefined);
});

it('renders once the locale has loaded, and switches to other locales', async () => {
  const choose = await start();
  show('Asia/Tokyo 03/05/24 1,234.5 0 wines');
  for (const [locale, text] of [
    ['de_DE', 'Asia/Tokyo 05.03.24 1.234,5 0 wines'],
    // In French, 0 is singular.
    ['fr-FR', 'Asia/Tokyo 05/03/24 1 234,5 0 wine'],
    ['ja-JP', 'Asia/Tokyo 24/03/05 1,234.5 0 wines'],
    ['ar-EG', 'Asia/Tokyo \u200e\u2067٠٥\u200f/٠٣\u200f/٢٤\u2069 ١٬٢٣٤٫٥ ٠ wines'],
    ['no such tag', 'Asia/Tokyo 03/05/24 1,234.5 0 wines'],
    ['', 'Asia/Tokyo 03/05/24 1,234.5 0 wines'],
  ] as const) {
    await choose(locale);
    show(text);
  }
});

it('keeps the old locale while a new one loads, and switches even if that fails', async () => {
  const choose = await start();
  let fail!: (reason: Error) => void;
  jest.mocked(prepareIntl).mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
  const log = jest.spyOn(console, 'error').mockImplementation();

  await choose('de-DE');
  show('Asia/Tokyo 05.03.24 1,234.5 0 wines');
  await act(async () => fail(new Error('no data')));
  show('Asia/Tokyo 05.03.24 1.234,5 0 wines');
  expect(log).toHaveBeenCalledWith(new Error('no data'));
});

it('falls back to UTC when the device has no time zone', async () => {
  jest.mocked(getDeviceTimeZone).mockReturnValue(undefined);
  await start();
  show('UTC 03/05/24 1,234.5 0 wines');
});
