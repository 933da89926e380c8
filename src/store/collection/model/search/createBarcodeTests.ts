import { mungeUpcs } from './mungeUpcs';
import { withoutLeadingZeros } from './withoutLeadingZeros';

const productCodes = new Map<string, string[]>();

function getProductCodes(upcInfo: string): string[] {
  const cached = productCodes.get(upcInfo);
  if (cached) return cached;
  const codes = mungeUpcs(upcInfo).map((code) => withoutLeadingZeros(String(code)));
  productCodes.set(upcInfo, codes);
  return codes;
}

export function createBarcodeTests(digits: string) {
  const isOfWine = (upcInfo: string) =>
    upcInfo.includes(digits) && getProductCodes(upcInfo).some((code) => code.startsWith(digits));
  const isOwn = (barcode: string) => barcode !== '' && barcode.startsWith(digits);
  return { isOfWine, isOwn };
}
