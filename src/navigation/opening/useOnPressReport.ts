import { mapValues } from 'es-toolkit/object/mapValues';

import { ROUTES } from '@/constants/routes';
import { useSnackbar } from '@/store/messages/useSnackbar';

import { useOpenRoute } from './openRoute';

export type Report = {
  /** The reported item: its `type`, and the fields that describe it. Unknown ones are sent as "". */
  reportInformation: { type: string; [field: string]: string | number | null | undefined };
};

/** Opens the sheet in which a member reports a wine, a note, a comment, a picture or a search. */
export function useOnPressReport(defaults?: Report) {
  const openRoute = useOpenRoute();
  const { sendDefaultErrorMessage } = useSnackbar();

  const onPressReport = (report: Report | undefined = defaults) => {
    if (!report?.reportInformation.type) return sendDefaultErrorMessage();
    const texts = mapValues(report.reportInformation, (value) => String(value ?? ''));
    openRoute(ROUTES.REPORT_SUBSHEET, { reportInformation: JSON.stringify(texts) });
  };
  return { onPressReport };
}
