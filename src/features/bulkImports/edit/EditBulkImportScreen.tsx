import { useCallback, useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import type { BulkImport } from '@/api/records/bulkImport';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { ErrorScreen } from '@/navigation/ErrorScreen';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { numbers, optional, text, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { selectBulkImportsByIds } from '@/store/bulkImports/bulkImportsSlice';
import { fetchBulkImportsThunk } from '@/store/bulkImports/bulkImportThunks';
import { useMapImport } from '@/store/bulkImports/useMapImport';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { useLoadOnMount } from '@/store/useLoadOnMount';
import { defineMessages } from '@/utils/defineMessages';

import { EditImportsForm } from './EditImportsForm';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Import', id: 'nJ8rvQ4p' },
  notFound: { defaultMessage: 'These bottles are no longer in this import.', id: 'D3ivTaR1' },
});

const routeParams = {
  bulkImportIds: numbers,
  importBatchId: text,
  /** With `iWine`, maps the first line to that wine. No screen passes it. */
  selectedVintage: optional(text),
  iWine: optional(integer),
};
type Params = ReadParams<typeof routeParams>;

/** The lines to edit. Loads their batch on mount if any is missing, as after a reload. */
function useLines({ bulkImportIds, importBatchId }: Params) {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => selectBulkImportsByIds(state, bulkImportIds));
  const lines = stored.filter((line): line is BulkImport => !!line);
  const load = useCallback(
    () => dispatch(fetchBulkImportsThunk(importBatchId)).then(fetchBulkImportsThunk.fulfilled.match),
    [dispatch, importBatchId],
  );
  return { lines, ...useLoadOnMount(load, lines.length < bulkImportIds.length) };
}

function useVintageFromRoute({ bulkImportIds: [bulkImportId], selectedVintage, iWine }: Params, isReady: boolean) {
  const mapImport = useMapImport();
  const lastChoice = useRef<string>(undefined);
  useEffect(() => {
    const choice = `${selectedVintage} ${iWine}`;
    if (!isReady || !bulkImportId || !selectedVintage || !iWine || lastChoice.current === choice) return;
    lastChoice.current = choice;
    void mapImport({ bulkImportId, iWine });
  });
}

function EditBulkImport(params: Params) {
  const { formatMessage } = useIntl();
  const { lines, isLoading, hasFailed, retry } = useLines(params);
  const [opened, setOpened] = useState<readonly BulkImport[]>();
  if (!opened && !isLoading && !hasFailed && lines.length) setOpened(lines);
  useVintageFromRoute(params, !!opened);

  if (opened) {
    return (
      <EditImportsForm importBatchId={params.importBatchId} lines={lines.length ? lines : opened} opened={opened} />
    );
  }
  if (isLoading) return <LoadingSpinner />;
  if (hasFailed) return <FailedLoad onRetry={retry} title={formatMessage(messages.failed)} />;
  return <ErrorScreen message={formatMessage(messages.notFound)} />;
}

/** Edits imported purchases before they are added to the cellar. */
export const EditBulkImportScreen = withConfirmationModal(
  withRouteParams(routeParams, (params) => (
    // Resets the form for other lines.
    <EditBulkImport key={params.bulkImportIds.join()} {...params} />
  )),
);
