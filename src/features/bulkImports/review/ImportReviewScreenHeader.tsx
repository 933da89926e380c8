import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { text, withDefault } from '@/navigation/routeParams/rules';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';
import { selectBulkImportsByBatchId, selectImportBatchById } from '@/store/bulkImports/bulkImportsSlice';
import { getBulkImportWineBottleCounts, isMappedImport } from '@/store/bulkImports/model/importLines';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useInternationalizedDate } from '@/store/preferences/useInternationalizedDate';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';
import { BulkEditHeader } from '@/widgets/selection/BulkEditHeader';
import { useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';
import { useBottlesOfWinesText } from '@/widgets/selection/useBottlesOfWinesText';

const messages = defineMessages({
  nothingToEdit: { defaultMessage: 'You must have at least one identified wine to edit', id: 'nrIr9uSN' },
});

/** Keeps the title in place until the lines have loaded. */
const EMPTY_LINE = '\u00a0';

const routeParams = { importBatchId: withDefault(text, '') };

type ImportReviewScreenHeaderProps = {
  title?: string;
  analyticsMeta?: AnalyticsMeta;
  /** Replaces going back. */
  onPressClose?: () => void;
};

export function ImportReviewScreenHeader(props: ImportReviewScreenHeaderProps) {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const { toggleMode } = useBulkEditMode();
  const { importBatchId = '' } = useRouteParams(routeParams) ?? {};
  const lines = useAppSelector((state) => selectBulkImportsByBatchId(state, importBatchId));
  const batch = useAppSelector((state) => selectImportBatchById(state, importBatchId));
  const counts = useBottlesOfWinesText(getBulkImportWineBottleCounts(lines));
  const date = useInternationalizedDate(parseCalendarDay(batch?.CreatedDate));

  const enterBulkEdit = () => {
    if (lines.some(isMappedImport)) toggleMode?.();
    else sendMessage({ type: 'error', position: 'top', message: formatMessage(messages.nothingToEdit) });
  };

  return (
    <BulkEditHeader
      {...props}
      canEdit={lines.length > 0}
      onPressBulkEdit={enterBulkEdit}
      summary={[counts, date].filter(Boolean).join(' • ') || EMPTY_LINE}
    />
  );
}
