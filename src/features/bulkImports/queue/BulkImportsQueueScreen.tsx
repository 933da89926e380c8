import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { fetchBulkImportBatchesThunk } from '@/store/bulkImports/bulkImportThunks';
import { useAppDispatch } from '@/store/store';
import { useOwnLoad } from '@/store/useOwnLoad';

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
      <ImportBatchList {...useOwnLoad(load)} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
