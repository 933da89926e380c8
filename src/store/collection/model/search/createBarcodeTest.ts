import { memoize } from 'es-toolkit/function/memoize';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import { mungeUpcs } from './mungeUpcs';
import { withoutLeadingZeros } from './withoutLeadingZeros';

const getProductCodes = memoize((upcInfo: string) =>
  mungeUpcs(upcInfo).map((code) => withoutLeadingZeros(String(code))),
);

/** Tests whether the bottle's barcode or a product code of its wine starts with the digits. */
export const createBarcodeTest =
  (digits: string) =>
  ({ barcode, upcInfo = '' }: CellarBottle) =>
    (!!barcode && withoutLeadingZeros(barcode).startsWith(digits)) ||
    (upcInfo.includes(digits) && getProductCodes(upcInfo).some((code) => code.startsWith(digits)));
