import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';

import { loadLocalizedStrings } from './localizedStrings';

type IntlForTestsProps = { locale?: string; children: ReactNode };

/** The wrapper of component tests that need no more than texts: everything is there at the first drawing. */
export const IntlForTests = ({ locale = 'en-US', children }: IntlForTestsProps) => (
  // A catalogue from before the last new text will do.
  <IntlProvider locale={locale} messages={loadLocalizedStrings()} onError={() => undefined} timeZone="UTC">
    {children}
  </IntlProvider>
);
