import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider as StoreProvider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { MixpanelProvider } from '@/analytics/MixpanelProvider';
import { NonSerializablePropsProvider } from '@/navigation/NonSerializablePropsProvider';
import { startStore } from '@/store/startStore';
import { store } from '@/store/store';

import { QVIntlProvider } from './QVIntlProvider';

// Reading what is stored begins before anything is drawn.
const persistor = startStore();

/** What every screen needs, and every entry of the component catalogue. Draws nothing until state and texts are there. */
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
