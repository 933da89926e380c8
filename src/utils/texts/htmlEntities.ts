import { HTML_ENTITIES_REGEX } from './textPatterns';

const LAST_CODE_POINT = 0x10ffff;

/** Characters that Windows-1252, the service's code page, adds to Latin-1. */
const CODE_PAGE_EXTRAS = 'ŒœŠšŸŽžƒˆ˜–—‘’‚“”„†‡•…‰‹›€™';

const nameInOrder = (names: string, characters: string) =>
  names.split(/\s+/).map((name, index): [name: string, character: string] => [name, characters.charAt(index)]);

const LATIN_1 = String.fromCharCode(...Array.from({ length: 96 }, (_, index) => 160 + index));

/** Named HTML entities for all characters that the service can write. */
const characters = new Map([
  ...nameInOrder('amp apos gt lt quot', `&'><"`),
  ...nameInOrder(
    `nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr
    deg plusmn sup2 sup3 acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest
    Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml
    ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig
    agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute icirc iuml
    eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml`,
    LATIN_1,
  ),
  ...nameInOrder(
    `OElig oelig Scaron scaron Yuml Zcaron zcaron fnof circ tilde ndash mdash lsquo rsquo sbquo ldquo rdquo bdquo
    dagger Dagger bull hellip permil lsaquo rsaquo euro trade`,
    CODE_PAGE_EXTRAS,
  ),
]);

function decodeEntity(entity: string) {
  const name = entity.slice(1, -1);
  if (!name.startsWith('#')) return characters.get(name) ?? entity;
  const codePoint = name.startsWith('#x') ? parseInt(name.slice(2), 16) : Number(name.slice(1));
  return codePoint <= LAST_CODE_POINT ? String.fromCodePoint(codePoint) : entity;
}

/** The service's texts contain HTML entities. Decodes in a single pass: "&#38;#65;" becomes "&#65;", not "A". */
export function decodeHtmlEntities(text: string): string;
export function decodeHtmlEntities(text?: string | null): string | null | undefined;
export function decodeHtmlEntities(text?: string | null) {
  return text?.includes('&') ? text.replace(HTML_ENTITIES_REGEX, decodeEntity) : text;
}

/** Characters that are sent to the service as plain ASCII. */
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

function encodeUnit(unit: string) {
  const code = unit.charCodeAt(0);
  const isKnown = code < 128 || (code >= 160 && code <= 255) || CODE_PAGE_EXTRAS.includes(unit);
  return folds.get(unit) ?? (isKnown ? unit : `&#${code};`);
}

/** Encodes UTF-16 units: the service accepts an emoji as two entities, which decode to the emoji again. */
export const encodeStringToHtmlEntities = (text: string) => text.split('').map(encodeUnit).join('');
