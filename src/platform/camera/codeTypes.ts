/**
 * Names of each barcode type in `expo-camera`, in `BarcodeDetector`, and in the app. On a picture, `expo-camera` reports
 * Android's own `number` instead of the name.
 */
const KINDS = [
  { phone: 'code128', number: 1, browser: 'code_128', names: ['code128', 'code-128'] },
  { phone: 'code39', number: 2, browser: 'code_39', names: ['code39', 'code-39'] },
  { phone: 'ean13', number: 32, browser: 'ean_13', names: ['ean13', 'ean-13'] },
  { phone: 'itf14', number: 128, browser: 'itf', names: ['itf14', 'itf'] },
  { phone: 'qr', number: 256, browser: 'qr_code', names: ['qr'] },
  { phone: 'upc_a', number: 512, browser: 'upc_a', names: ['upc_a'] },
  { phone: 'upc_e', number: 1024, browser: 'upc_e', names: ['upc_e', 'upc-e'] },
] as const;

type Kind = (typeof KINDS)[number];
type Reader = 'phone' | 'browser';

export type CodeType = Kind['names'][number];

const isNamed = (kind: Kind, name: CodeType) => kind.names.some((other) => other === name);

/** Converts names to those of the reader: given an unknown one, it finds no codes at all. */
export const toReaderTypes = <R extends Reader>(reader: R, types: readonly CodeType[]): Kind[R][] =>
  KINDS.filter((kind) => types.some((type) => isNamed(kind, type))).map((kind) => kind[reader]);

/** The name that the app used when it requested the found type. */
export function toRequestedType(reader: Reader, found: string | number, types: readonly CodeType[]): string {
  const kind = KINDS.find((other) => other[reader] === found || other.number === found);
  return types.find((type) => kind && isNamed(kind, type)) ?? String(found);
}
