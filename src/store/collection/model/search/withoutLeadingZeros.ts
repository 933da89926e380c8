const ZERO = '0'.charCodeAt(0);

/** Leading zeros are only the padding of a barcode. */
export function withoutLeadingZeros(code: string): string {
  let start = 0;
  while (start < code.length - 1 && code.charCodeAt(start) === ZERO) start += 1;
  return code.slice(start);
}
