import { postSanitizeFullText } from './postSanitizeFullText';
import { removeDiacritics } from './removeDiacritics';

const LOOSE = { substituteTerms: true, minCharacters: 1 };

it.each([
  ['St. Ste-Anne', undefined, 'saint saint Anne'],
  ['Cht*Vielle rouge', undefined, 'chateau vieille rouge'],
  ['Ch&#226;teau d&#8217;&Eacute;t&eacute;', undefined, 'Château d’Été'],
  ['ROUGE brut stone', LOOSE, 'red sparkling stone'],
  ['lbv', LOOSE, 'late bottled vintage'],
  ['a', undefined, ''],
  ['a', LOOSE, 'a'],
  ['.*', LOOSE, ''],
])('normalizes "%s"', (text, options, cleaned) => expect(postSanitizeFullText(text, options)).toBe(cleaned));

it('removes diacritics', () => {
  expect(removeDiacritics('Château Brûlé, Søren, Œuf, Weiß')).toBe('Chateau Brule, Soren, OEuf, Weiss');
});
