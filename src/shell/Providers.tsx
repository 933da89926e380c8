import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider as StoreProvider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { MixpanelProvider } from '@/analytics/MixpanelProvider';
import { NonSerializablePropsProvider } from '@/navigation/NonSerializablePropsProvider';
import { startStore } from '@/store/startStore';
import { store } from '@/store/store';

import { QVIntlProvider } from './QVIntlProvider';

// Starts to rehydrate the store before the first render.
const persistor = startStore();

/** Providers for all screens and all stories of the catalogue. Renders nothing until store and texts have loaded. */
export const Providers = ({ children }: { children: ReactNode }) => (
  <StoreProvider store={store}>
    <PersistGate persistor={persistor}>
      <SafeAreaProvider>
        <QVIntlProvider>
          <MixpanelProvider>
            <NonSerializablePropsProvider>{children}</NonSerializablePropsProvider>
          </MixpanelProvider>
        </QVIntlProvider>
      </SafeAreaProvider>
    </PersistGate>
  </StoreProvider>
);
