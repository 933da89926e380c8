import type { LabelCapture } from '@/api/records/labelCapture';
import { NO_LABEL_MATCH } from '@/constants/search';

/** The member or the service has identified the wine on the photo. */
export const getIsHardMatch = ({ iMap }: Partial<LabelCapture>) => iMap !== undefined;

/** Only a text was recognized on the photo. */
export const getIsSoftMatch = ({ SelectedResult, iMap }: Partial<LabelCapture>) =>
  SelectedResult !== NO_LABEL_MATCH && iMap === undefined;

/** Nothing was recognized. Check this first: a photo without a text passes as a soft match, too. */
export const getIsNone = ({ SelectedResult, Wine, iWine, iMap }: Partial<LabelCapture>) =>
  !SelectedResult || (SelectedResult === NO_LABEL_MATCH && !Wine && !iWine && !iMap);
