import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';

import { loadLocalizedStrings } from './localizedStrings';

type IntlForTestsProps = { locale?: string; children: ReactNode };

/** Wrapper for component tests that only need texts: they are available on the first render. */
export const IntlForTests = ({ locale = 'en-US', children }: IntlForTestsProps) => (
  // Ignores errors: the generated catalogue may lack the latest messages.
  <IntlProvider locale={locale} messages={loadLocalizedStrings()} onError={() => undefined} timeZone="UTC">
    {children}
  </IntlProvider>
);
