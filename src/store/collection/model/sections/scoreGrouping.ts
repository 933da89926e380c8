import { defineMessages } from '@/utils/defineMessages';

import type { FormatMessage } from '../formatMessage';
import type { SortDirection } from '../scopes';

const messages = defineMessages({
  extraordinary: { defaultMessage: '98-100: Extraordinary', id: 'B0L55v2b' },
  outstanding: { defaultMessage: '94-97: Outstanding', id: 'RVdguDnG' },
  excellent: { defaultMessage: '90-93: Excellent', id: 'uqqkgT49' },
  veryGood: { defaultMessage: '86-89: Very Good', id: 'nOX09OIE' },
  good: { defaultMessage: '80-85: Good', id: 'VPRfGSHT' },
  belowAverage: { defaultMessage: '70-79: Below/Average', id: 'HSS3jidk' },
  avoid: { defaultMessage: '50-69: Avoid', id: 'vNuKl6hW' },
  notRated: { defaultMessage: 'NR: Not Rated', id: 'QXsLbbma' },
});

const BANDS = [
  { from: 98, message: messages.extraordinary },
  { from: 94, message: messages.outstanding },
  { from: 90, message: messages.excellent },
  { from: 86, message: messages.veryGood },
  { from: 80, message: messages.good },
  { from: 70, message: messages.belowAverage },
];

/** Sorts after all bands in either direction. */
const getUnratedKey = (sortOrder: SortDirection) => (sortOrder === 'asc' ? 'Z' : '0');

/** The label of a score's band. Labels start with the lower bound, so they sort in the order of the bands. */
export function getScoreGrouping(score: number, sortOrder: SortDirection, formatMessage: FormatMessage): string {
  if (!(score > 0)) return getUnratedKey(sortOrder);
  return formatMessage(BANDS.find(({ from }) => score >= from)?.message ?? messages.avoid);
}

export const createScoreHeader = (sortOrder: SortDirection, formatMessage: FormatMessage) => (key: string) =>
  key === getUnratedKey(sortOrder) ? formatMessage(messages.notRated) : key;
