import type { LabelCapture } from '@/api/records/labelCapture';
import { NO_LABEL_MATCH } from '@/constants/search';

/** The member, or the service, has told which wine the photo shows. */
export const getIsHardMatch = ({ iMap }: Partial<LabelCapture>) => iMap !== undefined;

/** A text was read on the photo, no more. */
export const getIsSoftMatch = ({ SelectedResult, iMap }: Partial<LabelCapture>) =>
  SelectedResult !== NO_LABEL_MATCH && !iMap;

/** Nothing was read. Ask this first: a capture without a text passes as a soft match, too. */
export const getIsNone = ({ SelectedResult, Wine, iWine, iMap }: Partial<LabelCapture>) =>
  !SelectedResult || (SelectedResult === NO_LABEL_MATCH && !Wine && !iWine && !iMap);
