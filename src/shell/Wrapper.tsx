import { LogBox, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { MultilineTextInputSheetProvider } from '@/design-system/editor/MultilineTextInputSheetProvider';
import { NavigationSnackbar } from '@/design-system/snackbars/NavigationSnackbar';
import { TextScaleProvider } from '@/design-system/text/TextScale';
import { pauseCoveredRouteHooks } from '@/navigation/currentRoute/pauseCoveredRouteHooks';
import { speedUpRouteSearch } from '@/navigation/opening/quickRouteSearch';
import { startInBrowser } from '@/platform/browser/startInBrowser';
import { listenForLinks } from '@/platform/incomingLinks';
import { crashReporter } from '@/platform/reports/crashReporter';
import { setRootBackground } from '@/platform/rootBackground';
import { SoftKeyboardProvider } from '@/platform/softKeyboard/SoftKeyboardProvider';
import { splashScreen } from '@/platform/splashScreen';

import { AdditionalProviders } from './AdditionalProviders';
import { CrashBoundary } from './crash/CrashBoundary';
import { GlobalStatusBar } from './GlobalStatusBar';
import { Layout } from './Layout';
import { Providers } from './Providers';
import { startLoadingFonts } from './useLoadFonts';

setRootBackground('#ffffff');
speedUpRouteSearch();
startInBrowser();
pauseCoveredRouteHooks();
listenForLinks();
splashScreen.keepVisible();
startLoadingFonts();
if (__DEV__) {
  LogBox.ignoreLogs([
    '[bugsnag] Session not sent due to releaseStage/enabledReleaseStages configuration',
    '[bugsnag] Bugsnag.start() was called more than once. Ignoring.',
    'Layout children must be of type Screen, all other children are ignored.',
    '`flexWrap: `wrap`` is not supported with the `VirtualizedList` components.',
  ]);
}
crashReporter.start();

export const Wrapper = () => (
  <TextScaleProvider>
    <CrashBoundary>
      <Providers>
        <AdditionalProviders>
          <GestureHandlerRootView style={styles.root}>
            <SoftKeyboardProvider>
              <MultilineTextInputSheetProvider>
                <Layout />
                <GlobalStatusBar />
              </MultilineTextInputSheetProvider>
            </SoftKeyboardProvider>
          </GestureHandlerRootView>
        </AdditionalProviders>
        {/* Last, so that it is above every sheet and dialog. */}
        <NavigationSnackbar />
      </Providers>
    </CrashBoundary>
  </TextScaleProvider>
);

const styles = StyleSheet.create({ root: { flex: 1 } });
