import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { fetchBulkImportBatchesThunk } from '@/store/bulkImports/bulkImportThunks';
import { useAppDispatch } from '@/store/store';
import { useLoadOnMount } from '@/store/useLoadOnMount';

import { ImportBatchList } from './ImportBatchList';

/** The imports that wait for the member's review. */
export function BulkImportsQueueScreen() {
  const dispatch = useAppDispatch();
  const load = useCallback(
    () => dispatch(fetchBulkImportBatchesThunk()).then(fetchBulkImportBatchesThunk.fulfilled.match),
    [dispatch],
  );
  return (
    <View style={styles.screen}>
      <ImportBatchList {...useLoadOnMount(load)} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
