import { NO_BIN_LABEL } from '@/constants/locations';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

/** Pads numbers with zeros, so that "B2" sorts before "B10". */
export const binSort = (bin?: string) =>
  bin ? decodeHtmlEntities(bin).replace(/\d+/g, (digits) => digits.padStart(4, '0')) : NO_BIN_LABEL;
