import { mungeUpcs } from '@/utils/mungeUpcs';

import type { ListedBottle } from '../cellarBottles/listedBottles';
import { withoutFill } from './withoutFill';

const productCodes = new Map<string, string[]>();

function getProductCodes(upcInfo: string): string[] {
  const known = productCodes.get(upcInfo);
  if (known) return known;
  const codes = mungeUpcs(upcInfo).map((code) => withoutFill(String(code)));
  productCodes.set(upcInfo, codes);
  return codes;
}

/** Tells whether the bottle's own barcode or a product code of its wine begins with the digits. */
export function createBarcodeTest(digits: string) {
  // The bottles of a wine follow one another and repeat its codes.
  let latest = { upcInfo: '', isFound: false };
  const hasProductCode = (upcInfo: string) => {
    if (upcInfo !== latest.upcInfo) {
      const isFound = upcInfo.includes(digits) && getProductCodes(upcInfo).some((code) => code.startsWith(digits));
      latest = { upcInfo, isFound };
    }
    return latest.isFound;
  };
  return ({ barcode, upcInfo }: ListedBottle): boolean =>
    (barcode !== '' && barcode.startsWith(digits)) || hasProductCode(upcInfo);
}
