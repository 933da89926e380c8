import { NO_BIN_LABEL } from '@/constants/locations';

/** "B2" sorts before "B10" as "B0002". */
export const binSort = (bin?: string) =>
  bin ? bin.replace(/\d+/g, (digits) => digits.padStart(4, '0')) : NO_BIN_LABEL;
