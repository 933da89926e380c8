import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';

import { IntlForTests } from '@/localisation/IntlForTests';
import { NonSerializablePropsProvider } from '@/navigation/NonSerializablePropsProvider';
import { startSlices } from '@/store/testing/startSlices';

import { EventActionModalProvider } from '../sheets/choices/EventActionModalProvider';
import { LightTheme } from '../theme/LightTheme';

type Slices = Parameters<typeof startSlices>[0];
type Store = Parameters<typeof Provider>[0]['store'];

/** What the app puts around each screen, with texts that are there at the first drawing; for `render` and `renderHook`. */
export const wrapWith = (store: Store) =>
  function AppForTests({ children }: { children: ReactNode }) {
    return (
      <Provider store={store}>
        <IntlForTests>
          <NonSerializablePropsProvider>
            <PaperProvider theme={LightTheme}>
              <EventActionModalProvider>{children}</EventActionModalProvider>
            </PaperProvider>
          </NonSerializablePropsProvider>
        </IntlForTests>
      </Provider>
    );
  };

/** Draws a screen as it stands in the app, over a store with these slices. */
export function renderWith(slices: Slices, screen: ReactElement) {
  const store = startSlices(slices);
  return { store, ...render(screen, { wrapper: wrapWith(store) }) };
}
