import { ROUTES } from '@/constants/routes';
import { useSnackbar } from '@/store/messages/useSnackbar';

import { useOpenRoute } from './openRoute';

export type Report = {
  /** What is reported, with the fields that describe a thing of its `type`. */
  reportInformation: { type: string; [field: string]: string | undefined };
};

/** Opens the sheet in which a member reports a wine, a note, a comment, a picture or a search. */
export function useOnPressReport(defaults?: Report) {
  const openRoute = useOpenRoute();
  const { sendDefaultErrorMessage } = useSnackbar();

  const onPressReport = (report: Report | undefined = defaults) => {
    const information = report?.reportInformation;
    if (information?.type) openRoute(ROUTES.REPORT_SUBSHEET, { reportInformation: JSON.stringify(information) });
    else sendDefaultErrorMessage();
  };
  return { onPressReport };
}
