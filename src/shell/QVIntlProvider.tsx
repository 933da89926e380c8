import { useEffect, useState, type PropsWithChildren } from 'react';
import {
  createIntl,
  MissingTranslationError,
  RawIntlProvider,
  type CustomFormats,
  type IntlConfig,
  type IntlShape,
} from 'react-intl';
import { useSelector } from 'react-redux';

import { ENGLISH_US } from '@/constants/locale';
import { prepareIntl } from '@/platform/intl';
import { getExpoLocale } from '@/platform/locale';
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { toFormattingLocale } from '@/localisation/formatters';
import { loadLocalizedStrings, type MessageCatalogue } from '@/localisation/localizedStrings';
import { getValidTimeZone } from '@/localisation/systemCalendar';

const formats: CustomFormats = {
  number: {
    score: { maximumFractionDigits: 1 },
    whole: { minimumFractionDigits: 0, maximumFractionDigits: 0 },
    percentWhole: { style: 'percent', maximumFractionDigits: 0 },
  },
};

// Most members use the app in their device's locale: its data loads while the stored preferences are still being read.
prepareIntl(toFormattingLocale(getExpoLocale())).catch(() => undefined);

async function loadMessages(locale: string): Promise<MessageCatalogue | undefined> {
  try {
    await prepareIntl(toFormattingLocale(locale));
    return loadLocalizedStrings(locale);
  } catch (error) {
    console.error(error);
    return undefined;
  }
}

// Missing translations aren't reported: the default message is shown.
const reportError: IntlConfig['onError'] = (error) => {
  if (!(error instanceof MissingTranslationError)) console.error(error);
};

/** Renders nothing until the member's locale has loaded, and keeps the old locale while a new one loads. */
export function QVIntlProvider({ children }: PropsWithChildren) {
  const selectedLocale = useSelector(selectLocale) || ENGLISH_US;
  const [intl, setIntl] = useState<IntlShape>();

  useEffect(() => {
    let isCurrent = true;
    void loadMessages(selectedLocale).then((messages) => {
      if (!isCurrent) return;
      setIntl((previous) =>
        createIntl({
          defaultFormats: formats,
          defaultLocale: ENGLISH_US,
          formats,
          locale: toFormattingLocale(selectedLocale),
          messages: messages ?? previous?.messages ?? {},
          onError: reportError,
          timeZone: getValidTimeZone(),
        }),
      );
    });
    return () => {
      isCurrent = false;
    };
  }, [selectedLocale]);

  return intl ? <RawIntlProvider value={intl}>{children}</RawIntlProvider> : null;
}
