import { memoize } from 'es-toolkit/function/memoize';

import type { ListedBottle } from '../cellarBottles/listedBottles';
import { mungeUpcs } from './mungeUpcs';
import { withoutLeadingZeros } from './withoutLeadingZeros';

const getProductCodes = memoize((upcInfo: string) =>
  mungeUpcs(upcInfo).map((code) => withoutLeadingZeros(String(code))),
);

/** Tests whether the bottle's barcode or a product code of its wine starts with the digits. */
export const createBarcodeTest =
  (digits: string) =>
  ({ barcode, upcInfo }: ListedBottle) =>
    (!!barcode && barcode.startsWith(digits)) ||
    (upcInfo.includes(digits) && getProductCodes(upcInfo).some((code) => code.startsWith(digits)));
