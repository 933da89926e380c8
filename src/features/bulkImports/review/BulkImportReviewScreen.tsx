import { useCallback, useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { useIntl } from 'react-intl';

import type { BulkImport } from '@/api/records/bulkImport';
import { ROUTES } from '@/constants/routes';
import { testBulkImportReviewDone, testFooterPrimaryButton, testFooterSecondaryButton } from '@/constants/testIds';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { text } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { addImportsThunk } from '@/store/bulkImports/addImportsThunk';
import {
  selectAreLinesChanging,
  selectBulkImportsByBatchId,
  selectIsBatchImporting,
} from '@/store/bulkImports/bulkImportsSlice';
import { fetchBulkImportsThunk } from '@/store/bulkImports/bulkImportThunks';
import { isMappedImport } from '@/store/bulkImports/model/importLines';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { useLoadOnMount } from '@/store/useLoadOnMount';
import { defineMessages } from '@/utils/defineMessages';
import { useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';
import { FooterButtons } from '@/widgets/selection/FooterButtons';
import { useSelectableList } from '@/widgets/selection/useSelectableList';

import { BulkImportList } from './BulkImportList';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Import', id: 'nJ8rvQ4p' },
  added: { defaultMessage: 'Successfully imported wines', id: '8t0Pf4Ne' },
  addAll: { defaultMessage: 'Add Bottles to Cellar', id: 'mQxVZmix' },
  edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' },
  addSelected: { defaultMessage: 'Add to Cellar', id: 'EwVcW4V9' },
});

/** The lines of a batch, fetched on mount. Opens the queue if there are none. */
function useLinesOfBatch(importBatchId: string) {
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const isFocused = useIsScreenFocused();
  const lines = useAppSelector((state) => selectBulkImportsByBatchId(state, importBatchId));
  const load = useCallback(
    () => dispatch(fetchBulkImportsThunk(importBatchId)).then(fetchBulkImportsThunk.fulfilled.match),
    [dispatch, importBatchId],
  );
  const { isLoading, hasFailed, retry } = useLoadOnMount(load);

  const isDone = !isLoading && !hasFailed && !lines.length;
  useEffect(() => {
    if (isDone && isFocused) openRoute(ROUTES.BULK_IMPORTS_QUEUE);
  }, [isDone, isFocused, openRoute]);

  return { lines, isLoading, hasFailed, retry };
}

function ReviewImports({ importBatchId }: { importBatchId: string }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const { isEditing } = useBulkEditMode();
  const { lines, isLoading, hasFailed, retry } = useLinesOfBatch(importBatchId);
  const isAdding = useAppSelector((state) => selectIsBatchImporting(state, importBatchId));
  const areLinesChanging = useAppSelector(selectAreLinesChanging);
  const options = useMemo(() => lines.filter(isMappedImport).map(({ iBulkImport }) => iBulkImport), [lines]);
  const selection = useSelectableList({ options });
  const selectedIds = [...selection.selected];

  const openEditor = (ids: readonly number[]) =>
    openRoute(ROUTES.EDIT_BULK_IMPORT, { bulkImportIds: ids.join(','), importBatchId });
  const editLine = useCallback(
    ({ iBulkImport }: BulkImport) =>
      openRoute(ROUTES.EDIT_BULK_IMPORT, { bulkImportIds: String(iBulkImport), importBatchId }),
    [importBatchId, openRoute],
  );

  const add = async (bulkImportIds?: number[]) => {
    const { meta } = await dispatch(addImportsThunk({ importBatchId, bulkImportIds }));
    if (meta.requestStatus === 'fulfilled') {
      sendOutcome({ type: 'success', position: 'top', message: formatMessage(messages.added) });
    } else {
      sendSaveError();
    }
    selection.handleToggleAll(false);
  };

  if (hasFailed) {
    return (
      <View style={styles.screen}>
        <FailedLoad icon="Receipt" onRetry={retry} title={formatMessage(messages.failed)} />
      </View>
    );
  }
  if (isLoading) {
    return (
      <View style={styles.screen}>
        <LoadingSpinner />
      </View>
    );
  }

  const withCount = (label: string) => `${label} (${selectedIds.length})`;
  const buttons = isEditing
    ? [
        {
          disabled: isAdding,
          label: withCount(formatMessage(messages.edit)),
          mode: 'outlined' as const,
          onPress: () => openEditor(selectedIds),
          testID: testFooterSecondaryButton,
        },
        {
          label: withCount(formatMessage(messages.addSelected)),
          loading: isAdding || areLinesChanging,
          onPress: () => void add(selectedIds),
          testID: testFooterPrimaryButton,
        },
      ]
    : [
        {
          disabled: !options.length,
          label: formatMessage(messages.addAll),
          loading: isAdding || areLinesChanging,
          onPress: () => void add(),
          testID: testBulkImportReviewDone,
        },
      ];

  return (
    <View style={styles.screen}>
      <BulkImportList {...selection} bulkImports={lines} onEditImport={isAdding ? undefined : editLine} />
      {(!isEditing || selectedIds.length > 0) && <FooterButtons buttons={buttons} />}
    </View>
  );
}

export const BulkImportReviewScreen = withConfirmationModal(
  withRouteParams({ importBatchId: text }, (params) => <ReviewImports key={params.importBatchId} {...params} />),
);

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
}));
