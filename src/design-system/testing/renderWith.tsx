import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';

import { IntlForTests } from '@/localisation/IntlForTests';
import { NonSerializablePropsProvider } from '@/navigation/NonSerializablePropsProvider';
import { startSlices, type Slices } from '@/store/testing/startSlices';

import { MultilineTextInputSheetProvider } from '../editor/MultilineTextInputSheetProvider';
import { EventActionModalProvider } from '../sheets/choices/EventActionModalProvider';
import { LightTheme } from '../theme/LightTheme';

type TestStore = ReturnType<typeof startSlices>;

/** What the app puts around its screens: the wrapper of `renderHook`, and of `render` where `renderWith` won't do. */
export const wrapWith = (store: TestStore) =>
  function AppForTests({ children }: { children: ReactNode }) {
    return (
      <Provider store={store}>
        <IntlForTests>
          <NonSerializablePropsProvider>
            <PaperProvider theme={LightTheme}>
              <MultilineTextInputSheetProvider>
                <EventActionModalProvider>{children}</EventActionModalProvider>
              </MultilineTextInputSheetProvider>
            </PaperProvider>
          </NonSerializablePropsProvider>
        </IntlForTests>
      </Provider>
    );
  };

/** Draws a screen as it stands in the app, over the given slices or over a store that a test has filled before. */
export function renderWith(slices: Slices | TestStore, screen: ReactElement) {
  const store = 'dispatch' in slices ? slices : startSlices(slices);
  return { store, ...render(screen, { wrapper: wrapWith(store) }) };
}
