import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { QuorvelSVG } from '@/design-system/brand/QuorvelSVG';
import { ScreenHeader, SPACER_WIDTH } from '@/design-system/headers/ScreenHeader';
import { Spacing } from '@/design-system/theme/spacing';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { configuration } from '@/platform/configuration';
import { fetchBulkImportBatchesThunk } from '@/store/bulkImports/bulkImportThunks';
import { useAppDispatch } from '@/store/store';

import { NotificationIconButton } from './NotificationIconButton';

const { enableBulkImport } = configuration.features;

export function HomeHeader() {
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();

  // Prefetches for the inbox, which shows whether there are imports to view.
  useEffect(() => {
    if (enableBulkImport) void dispatch(fetchBulkImportBatchesThunk());
  }, [dispatch]);

  return (
    <ScreenHeader
      rightActions={<NotificationIconButton onPress={() => openRoute(ROUTES.IN_APP_MESSAGES)} />}
      titleComponent={
        <View style={styles.title}>
          <View style={styles.spacer} />
          <View style={styles.wordmark}>
            <QuorvelSVG />
          </View>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  title: { flex: 1, flexDirection: 'row' },
  // Keeps the wordmark in the middle of the bar. The bell extends into the bar's padding by as much.
  spacer: { marginLeft: -Spacing.base, width: SPACER_WIDTH },
  wordmark: { alignItems: 'center', flex: 1 },
});
