import { decodeHtmlEntities, encodeStringToHtmlEntities } from './htmlEntities';

it.each([
  ['Ch&#226;teau &#xE9;&#xe9;', 'Château éé'],
  ['&gt;3&lt;', '>3<'],
  ['R&eacute;serve &amp; Fils &ndash; Gro&szlig;es Gew&auml;chs', 'Réserve & Fils – Großes Gewächs'],
  ['&#38;#65;', '&#65;'],
  ['&#X41; &GT; &toString; &#1114112; &#x110000; A & B;', '&#X41; &GT; &toString; &#1114112; &#x110000; A & B;'],
  ['', ''],
  [undefined, undefined],
])('decodes %s', (text, decoded) => expect(decodeHtmlEntities(text)).toBe(decoded));

it.each([
  ['Château – 5 €', 'Château – 5 €'],
  ['Œuvre, Ÿ', 'OEuvre, Y'],
  ['Łódź', '&#321;ód&#378;'],
  ['20˚', '20 degree '],
  ['\u200eright & left', 'right & left'],
  ['\u0085', '&#133;'],
])('encodes %s', (text, encoded) => expect(encodeStringToHtmlEntities(text)).toBe(encoded));

it('decodes an encoded emoji to the same emoji', () => {
  const encoded = encodeStringToHtmlEntities('🍷');
  expect(encoded).toBe('&#55356;&#57207;');
  expect(decodeHtmlEntities(encoded)).toBe('🍷');
});
