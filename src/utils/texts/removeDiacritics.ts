const BEYOND_ASCII = /[\u0080-\uffff]/;
const MARKS = /[\u0300-\u036f]/g;

/** Characters that Unicode doesn't decompose, with their usual spelling on keyboards that lack them. */
const CHARACTERS: Record<string, string> = {
  ø: 'o',
  Ø: 'O',
  ł: 'l',
  Ł: 'L',
  đ: 'd',
  Đ: 'D',
  ı: 'i',
  æ: 'ae',
  Æ: 'AE',
  œ: 'oe',
  Œ: 'OE',
  ß: 'ss',
  '‘': "'",
  '’': "'",
};
const OWN_CHARACTERS = new RegExp(`[${Object.keys(CHARACTERS).join('')}]`, 'g');

export function removeDiacritics(text: string): string {
  if (!BEYOND_ASCII.test(text)) return text;
  return text
    .normalize('NFD')
    .replace(MARKS, '')
    .replace(OWN_CHARACTERS, (character) => CHARACTERS[character] ?? character);
}
