import { HTML_ENTITIES_REGEX } from './textPatterns';

const LAST_CODE_POINT = 0x10ffff;

const accents: Partial<Record<string, string>> = {
  acute: '\u0301',
  cedil: '\u0327',
  circ: '\u0302',
  grave: '\u0300',
  ring: '\u030a',
  tilde: '\u0303',
  uml: '\u0308',
};

const names: Partial<Record<string, string>> = {
  amp: '&',
  apos: "'",
  deg: '°',
  euro: '€',
  gt: '>',
  hellip: '…',
  ldquo: '“',
  lsquo: '‘',
  lt: '<',
  mdash: '—',
  nbsp: '\u00a0',
  ndash: '–',
  quot: '"',
  rdquo: '”',
  rsquo: '’',
};

/** Finds the plain signs by name, and letters with an accent by letter and accent ("eacute"). */
function decodeName(name: string) {
  const accent = accents[name.slice(1)];
  return accent ? (name.charAt(0) + accent).normalize() : names[name];
}

function decodeEntity(entity: string) {
  const name = entity.slice(1, -1);
  if (!name.startsWith('#')) return decodeName(name) ?? entity;
  const codePoint = name.startsWith('#x') ? parseInt(name.slice(2), 16) : Number(name.slice(1));
  return codePoint <= LAST_CODE_POINT ? String.fromCodePoint(codePoint) : entity;
}

/** The service writes texts with HTML character references. One pass: what a reference stands for is no reference itself. */
export function decodeHtmlEntities(text: string): string;
export function decodeHtmlEntities(text?: string | null): string | null | undefined;
export function decodeHtmlEntities(text?: string | null) {
  return text && text.replace(HTML_ENTITIES_REGEX, decodeEntity);
}

/** Letters outside the service's character set that it takes without their accents. */
const foldedLetters = [
  ['Ā', 'A'],
  ['āă', 'a'],
  ['ĆČ', 'C'],
  ['ćĉč', 'c'],
  ['Đ', 'D'],
  ['đ', 'd'],
  ['ēěẽ', 'e'],
  ['ğ', 'g'],
  ['īĭı', 'i'],
  ['İ', 'I'],
  ['ľł', 'l'],
  ['ň', 'n'],
  ['Ō', 'O'],
  ['ōŏő', 'o'],
  ['Œ', 'OE'],
  ['œ', 'oe'],
  ['Ř', 'R'],
  ['ř', 'r'],
  ['ŞŠ', 'S'],
  ['şšș', 's'],
  ['ţ', 't'],
  ['Ț', 'T'],
  ['ūůű', 'u'],
  ['Ÿ', 'Y'],
  ['Ž', 'Z'],
  ['ž', 'z'],
  ['˚', ' degree '],
  ['β', 'SS'],
  ['\u200e\u200f', ''],
] as const;

const folds = new Map(foldedLetters.flatMap(([letters, plain]) => Array.from(letters, (letter) => [letter, plain])));

/** What the code page of the service has besides ASCII and Latin 1. */
const CODE_PAGE_EXTRAS = 'ŒœŠšŸŽžƒˆ˜–—‘’‚“”„†‡•…‰‹›€™';

function encodeUnit(unit: string) {
  const code = unit.charCodeAt(0);
  const isKnown = code < 128 || (code >= 160 && code <= 255) || CODE_PAGE_EXTRAS.includes(unit);
  return folds.get(unit) ?? (isKnown ? unit : `&#${code};`);
}

/** Goes by UTF-16 units: the service takes an emoji as two references, which decode to the emoji again. */
export const encodeStringToHtmlEntities = (text: string) => text.split('').map(encodeUnit).join('');
