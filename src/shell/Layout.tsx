import { Stack } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAdjustSetup } from '@/analytics/useAdjustSetup';
import { TabBarVisibilityProvider } from '@/navigation/tabBar/TabBarVisibility';
import { deleteOldPhotos } from '@/platform/deleteOldPhotos';
import { getIsTabletDevice } from '@/platform/deviceType';
import { lockPortrait } from '@/platform/screenOrientation';
import { setDisableRefreshOnForeground } from '@/store/preferences/preferencesSlice';
import { useIsSignedIn } from '@/store/session/useIsSignedIn';
import { useAppDispatch } from '@/store/store';
import { whenIdle } from '@/utils/whenIdle';

import { useDeepLinking } from './links/useDeepLinking';
import { useDocumentTitle } from './routeTracking/useDocumentTitle';
import { useTrackRoutes } from './routeTracking/useTrackRoutes';
import { useSyncOnAppLoadOrForegrounded } from './session/useSyncOnAppLoadOrForegrounded';

export function Layout() {
  const dispatch = useAppDispatch();
  useAdjustSetup();
  const isSignedIn = useIsSignedIn();
  const { appIsReady } = useSyncOnAppLoadOrForegrounded();
  useDeepLinking({ isSignedIn, appIsReady });
  useTrackRoutes();
  useDocumentTitle();

  useEffect(() => {
    if (!getIsTabletDevice()) {
      lockPortrait().catch((error) => console.error('Error locking screen orientation', error));
    }
    dispatch(setDisableRefreshOnForeground(false));
    whenIdle(() => void deleteOldPhotos());
  }, [dispatch]);

  if (!appIsReady) return null;
  return (
    <TabBarVisibilityProvider>
      <View role="main" style={styles.main}>
        <Stack screenOptions={{ headerShown: false, presentation: 'modal' }}>
          {/* Signing out returns to the mounted portal, if there is one. */}
          <Stack.Screen name="auth" initialParams={{ pop: true }} />
        </Stack>
      </View>
    </TabBarVisibilityProvider>
  );
}

const styles = StyleSheet.create({ main: { flex: 1 } });
