import type { LabelCapture } from '@/api/records/labelCapture';
import { NO_LABEL_MATCH } from '@/constants/search';
import { getIsHardMatch } from '@/store/search/model/matchKinds';
import { formatVintage } from '@/utils/texts/formatVintage';

/** The vintage that a label's text ends with, after a space. */
const TEXT_AND_VINTAGE = /^(.*?)\s+(\d{4}|N\.V\.)$/s;

/** The wine on a label photo: its matched name, or else the recognized text, with the vintage first. */
export function getCaptureName(capture: LabelCapture) {
  const { SelectedResult = '', Vintage, Wine } = capture;
  if (getIsHardMatch(capture) && Wine) return `${formatVintage(Vintage)} ${Wine}`.trim();
  if (SelectedResult === NO_LABEL_MATCH) return '';
  return SelectedResult.replace('1001', 'N.V.').replace(TEXT_AND_VINTAGE, (_, text: string, vintage: string) =>
    `${vintage} ${text.trim()}`.trim(),
  );
}
