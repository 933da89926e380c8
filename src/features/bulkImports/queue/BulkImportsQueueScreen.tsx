import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { fetchBulkImportBatchesThunk } from '@/store/bulkImports/bulkImportThunks';
import { useAppDispatch } from '@/store/store';

import { ImportBatchList, type BatchesStatus } from './ImportBatchList';

/** The imports that wait for the member's review. */
export function BulkImportsQueueScreen() {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<BatchesStatus>('loading');

  const load = useCallback(
    () =>
      dispatch(fetchBulkImportBatchesThunk()).then(({ meta }) =>
        setStatus(meta.requestStatus === 'fulfilled' ? 'loaded' : 'failed'),
      ),
    [dispatch],
  );
  useEffect(() => void load(), [load]);

  const retry = () => {
    setStatus('loading');
    void load();
  };

  return (
    <View style={styles.screen}>
      <ImportBatchList onRefresh={load} onRetry={retry} status={status} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
