import { mungeUpcs } from '@/utils/mungeUpcs';

import type { ListedBottle } from '../cellarBottles/listedBottles';

const ZERO = '0'.charCodeAt(0);

/** Leading zeros only fill a code up. */
function beginsWith(code: string, digits: string): boolean {
  // Tells for most codes at once.
  if (!code.includes(digits)) return false;
  let start = 0;
  while (code.charCodeAt(start) === ZERO) start += 1;
  return code.startsWith(digits, start);
}

const productCodes = new Map<string, string[]>();

function getProductCodes(upcInfo: string): string[] {
  const known = productCodes.get(upcInfo);
  if (known) return known;
  const codes = mungeUpcs(upcInfo).map(String);
  productCodes.set(upcInfo, codes);
  return codes;
}

/** Whether the bottle's own barcode or a product code of its wine begins with the digits. */
export const hasBarcode = ({ barcode, upcInfo }: ListedBottle, digits: string): boolean =>
  (barcode !== '' && beginsWith(barcode, digits)) ||
  (upcInfo.includes(digits) && getProductCodes(upcInfo).some((code) => beginsWith(code, digits)));
