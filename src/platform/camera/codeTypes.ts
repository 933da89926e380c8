/** What each kind of code is called by the reader of phones, by that of browsers, and by the app. */
const KINDS = [
  { phone: 'code128', browser: 'code_128', names: ['code128', 'code-128'] },
  { phone: 'code39', browser: 'code_39', names: ['code39', 'code-39'] },
  { phone: 'ean13', browser: 'ean_13', names: ['ean13', 'ean-13'] },
  { phone: 'itf14', browser: 'itf', names: ['itf14', 'itf'] },
  { phone: 'qr', browser: 'qr_code', names: ['qr'] },
  { phone: 'upc_a', browser: 'upc_a', names: ['upc_a'] },
  { phone: 'upc_e', browser: 'upc_e', names: ['upc_e', 'upc-e'] },
] as const;

type Kind = (typeof KINDS)[number];
type Reader = 'phone' | 'browser';

export type CodeType = Kind['names'][number];

const isNamed = (kind: Kind, name: CodeType) => kind.names.some((other) => other === name);

/** A reader that is asked for a name it doesn't know finds nothing at all. */
export const toReaderTypes = <R extends Reader>(reader: R, types: readonly CodeType[]): Kind[R][] =>
  KINDS.filter((kind) => types.some((type) => isNamed(kind, type))).map((kind) => kind[reader]);

/** The name by which the app asked for what the reader found. */
export function toRequestedType(reader: Reader, found: string, types: readonly CodeType[]): string {
  const kind = KINDS.find((other) => other[reader] === found);
  return types.find((type) => kind && isNamed(kind, type)) ?? found;
}
