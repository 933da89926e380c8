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

/** The app's providers: the wrapper for `renderHook`, and for `render` where `renderWith` won't do. */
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

/** Renders a screen within the app's providers, with the given slices or a store that the test has already filled. */
export function renderWith(slices: Slices | TestStore, screen: ReactElement) {
  const store = 'dispatch' in slices ? slices : startSlices(slices);
  return { store, ...render(screen, { wrapper: wrapWith(store) }) };
}
