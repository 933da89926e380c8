import { fold } from '../responses/wineIdentity';
import type { Member } from '../store/records';

type Person = Pick<
  Member,
  'iUser' | 'Name' | 'FullName' | 'Email' | 'City' | 'Province' | 'Country' | 'photo' | 'fRealName'
>;

const FIRST = 131;

/**
 * Members who appear all over the app: they write most of the notes, comment, follow each other and own a few bottles.
 * Their names are as varied as real ones: with capitals, spaces, any script and any length.
 */
// prettier-ignore
const ROWS: [name: string, fullName: string, city?: string, province?: string, country?: string][] = [
  ['imke_larkholt', 'Imke Larkholt', 'Eugene', 'Oregon', 'United States'],
  ['MAGNUM MARGE', 'Marge Tolliver-Ness', 'Bend', 'Oregon', 'United States'],
  ['Désirée à la cave', 'Désirée Montclos', 'Beaune', '', 'France'],
  ['wren.on.the.wire', 'Wren Tallowby', 'Salem', 'Oregon', 'United States'],
  ['jorun.v', 'Jorun Vikdal', 'Bergen', '', 'Norway'],
  ['the-last-bottle-on-the-lower-left-shelf-behind-the-jam', 'Aldous Penhallick', 'Truro', 'Cornwall', 'United Kingdom'],
  ['tobiasgrell', 'Tobias Grellmann', 'Mainz', '', 'Germany'],
  ['Piazza Pia', 'Pia Sorvallo', 'Siena', 'Tuscany', 'Italy'],
  ['corkscrew_kit', 'Kit Ambersley', 'Vancouver', 'British Columbia', 'Canada'],
  ['ענבל מהכרם', 'Inbal Karmeloni', 'Haifa', '', 'Israel'],
  ['hestermoon', 'Hester Moonje', 'Utrecht', '', 'Netherlands'],
  ['rook&rye', 'Edda Rookwith', 'Tacoma', 'Washington', 'United States'],
  ['ぶどう畑', 'Haru Kitamori', 'Kofu', 'Yamanashi', 'Japan'],
  ['lowtidelou', 'Lou Saltwick', 'Astoria', 'Oregon', 'United States'],
  ['Ödön', 'Ödön Farkashegyi', 'Eger', '', 'Hungary'],
  ['pennyweather', 'Penny Weatherall', 'Portland', 'Oregon', 'United States'],
  ['J', 'Jasper Quillon', 'Galway', '', 'Ireland'],
  ['velvet_tannins', 'Noor Halvane', 'Ghent', '', 'Belgium'],
  ['brackenandbrie', 'Fenella Brack', 'Ludlow', 'Shropshire', 'United Kingdom'],
  ['Marisol T.', 'Marisol Tejadilla', 'Logroño', 'La Rioja', 'Spain'],
  ['decanterdad', 'Ruben Ostrava-Hill', 'Boise', 'Idaho', 'United States'],
  ['sixtonbarrel', 'Sixten Barrelund', 'Malmö', '', 'Sweden'],
  ['OLDVINES', 'Cormac Dunleary', 'Adelaide', 'South Australia', 'Australia'],
  ['amphora.amy', 'Amy Kvaratskheli', 'Tbilisi', '', 'Georgia'],
  ['quietpour', 'Selma Stillwater', 'Eugene', 'Oregon', 'United States'],
  ['Zoë & Finn', 'Zoë Marrable', 'Nelson', '', 'New Zealand'],
  ['bottlesandbees', 'Osric Hivewell', 'Hood River', 'Oregon', 'United States'],
  ['madrugada', 'Inês Vilarouco', 'Porto', '', 'Portugal'],
  ['hugo_in_the_hills', 'Hugo Steinlechner', 'Graz', 'Styria', 'Austria'],
  ['Nan’s Cellar', 'Nan Abernethwaite', 'Perth', 'Scotland', 'United Kingdom'],
  ['rosé all may 🌷', 'May Tulpenveld', 'Leiden', '', 'Netherlands'],
  ['grapesofgrant', 'Grant Ellerbeck', 'Spokane', 'Washington', 'United States'],
  ['ludmila', 'Ludmila Brezova'],
  ['Captain Cuvée', 'Matthis Anckerdal', 'Aarhus', '', 'Denmark'],
  ['thirdglass', 'Odile Trévoux', 'Montreal', 'Quebec', 'Canada'],
  ['fieldblend', 'Rafe Holloway-Dunn', 'Walla Walla', 'Washington', 'United States'],
  ['cellarmouse', 'Minna Hiirelä', 'Turku', '', 'Finland'],
  ['Stavros K', 'Stavros Kallipetra', 'Naoussa', '', 'Greece'],
  ['sundaymerlot', 'Corinne Applegarth', 'Corvallis', 'Oregon', 'United States'],
  ['dusty.labels', 'Emeric Staubmann'],
  ['riojarita', 'Rita Campoviejo', 'Haro', 'La Rioja', 'Spain'],
  ['unfiltered', 'Bo Lindenquist', 'Uppsala', '', 'Sweden'],
  ['Ms Pinot', 'Clementine Ashgrove', 'McMinnville', 'Oregon', 'United States'],
  ['tartrate', 'Dr. Ignace Wiesler', 'Lausanne', '', 'Switzerland'],
  ['hollowstem', 'Perpetua Reedham', 'Norwich', 'Norfolk', 'United Kingdom'],
  ['beppe', 'Beppe Roccascura', 'Alba', 'Piedmont', 'Italy'],
  ['nightharvest', 'Thandi Mokoenga', 'Stellenbosch', '', 'South Africa'],
  ['saltandsyrah', 'Isla Merrowmont', 'Victoria', 'British Columbia', 'Canada'],
];

export const PEOPLE = ROWS.map(([Name, FullName, City = '', Province = '', Country = ''], index): Person => {
  const iUser = FIRST + index;
  return {
    ...{ iUser, Name, FullName, City, Province, Country },
    // Member names may contain characters that an e-mail address can't.
    Email: `${fold(FullName).replace(/[^a-z]+/g, '.')}@example.com`,
    photo: index % 3 === 2 ? undefined : `member-${iUser}`,
    // Members who show their full name can also be found by it.
    fRealName: Number(index % 4 === 0),
  };
});

export function personNamed(name: string) {
  const person = PEOPLE.find(({ Name }) => Name === name);
  if (!person) throw new Error(`Nobody is called ${name}.`);
  return person.iUser;
}
