import { mungeUpcs } from '@/utils/mungeUpcs';
import { LEADING_ZEROS } from '@/utils/textPatterns';

import type { CellarBottle } from '../cellarBottle';
import { rememberPerList } from '../rememberPerList';

const toLine = (code: string) => `\n${String(code).replace(LEADING_ZEROS, '')}`;

// Bottles of one wine follow one another and repeat its product codes.
let latest = { upcInfo: '', lines: '' };

function readProductCodes(upcInfo = ''): string {
  if (upcInfo !== latest.upcInfo) latest = { upcInfo, lines: mungeUpcs(upcInfo).map(toLine).join('') };
  return latest.lines;
}

/** The codes without their leading zeros, each on a line of its own, so that one look finds how any of them begins. */
const readCodes = rememberPerList(
  ({ barcode, upcInfo }: CellarBottle) => (barcode ? toLine(barcode) : '') + readProductCodes(upcInfo),
);

/** Whether the bottle's own barcode or a product code of its wine begins with the digits. */
export const hasBarcode = (bottle: CellarBottle, digits: string) => readCodes(bottle).includes(`\n${digits}`);
