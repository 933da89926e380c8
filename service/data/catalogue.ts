import { NON_VINTAGE } from '@/constants/bottles';
import { getPublicationName, ProScoreKeys, type ProPublication } from '@/constants/reviewSources';

import type { StoredLabel, StoredReview, Wine, WineFamily } from '../store/records';
import type { Store } from '../store/store';
import { OUTSIDE } from './outside';
import { pick } from './pick';

export const wineId = (family: number, vintage: number) => family * 10_000 + vintage;

/** The wine with data for every card. */
export const BRACKENFOLD = 112015;
/** The wine without any data: every card stays empty. */
export const BLANKWATER = 292020;
/** A non-vintage wine with as much data as wines with a vintage. */
export const TIRAVEL = 131001;

type Place = [country: string, region: string, subRegion: string, appellation: string];
const NOWHERE: Place = ['Unknown', 'Unknown', 'Unknown', 'Unknown'];

const place = ([Country, Region, SubRegion, Appellation]: Place) => ({ Country, Region, SubRegion, Appellation });

type Entry = { family: WineFamily; vintages: number[] };

function named(
  iMasterFamily: number,
  Wine: string,
  Producer: string,
  [Type, Color]: [string, string],
  [Varietal, MasterVarietal]: [string, string?],
  where: Place,
  vintages: number[],
  more: Partial<WineFamily> = {},
): Entry {
  const family = { iMasterFamily, Wine, Producer, Type, Color, Varietal, MasterVarietal: MasterVarietal ?? Varietal };
  return { family: { ...family, Designation: 'Unknown', Vineyard: 'Unknown', ...place(where), ...more }, vintages };
}

const rarity = (iMasterFamily: number, name: string, color: string) =>
  named(iMasterFamily, name, name.split(' ')[0] ?? name, ['Other', color], [color], NOWHERE, [NON_VINTAGE]);

// prettier-ignore
const NAMED: Entry[] = [
  named(11, 'Brackenfold Estate', 'Brackenfold', ['Red', 'Red'], ['Cabernet Blend', 'Bordeaux Blend'], ['France', 'Bordeaux', 'Médoc', 'Pauillac'], [2005, 2009, 2010, 2014, 2015, 2016, 2018]),
  named(12, 'Château Corbinelle', 'Château Corbinelle', ['Red', 'Red'], ['Merlot Blend', 'Bordeaux Blend'], ['France', 'Bordeaux', 'Libournais', 'Saint-Émilion'], [2010, 2012]),
  named(13, 'Maison Tiravel Brut Réserve', 'Maison Tiravel', ['Sparkling', 'White'], ['Champagne Blend'], ['France', 'Champagne', 'Unknown', 'Champagne'], [NON_VINTAGE, 2008]),
  named(14, 'Lindenhang Riesling Kabinett', 'Weingut Ostermark', ['White', 'White'], ['Riesling'], ['Germany', 'Mosel', 'Unknown', 'Unknown'], [2019, 2020, 2021]),
  named(15, 'Dunmere Vale Chardonnay', 'Dunmere Vale', ['White', 'White'], ['Chardonnay'], ['USA', 'California', 'Sonoma County', 'Russian River Valley'], [2019, 2021]),
  named(16, 'Poggio Marzenne Riserva', 'Poggio Marzenne', ['Red', 'Red'], ['Sangiovese'], ['Italy', 'Tuscany', 'Chianti', 'Chianti Classico'], [2016]),
  named(17, 'Quinta do Rebelim Vintage Port', 'Quinta do Rebelim', ['Fortified', 'Red'], ['Port Blend'], ['Portugal', 'Douro', 'Unknown', 'Porto'], [1994, 2011]),
  named(18, 'Roe Hill Cabernet Sauvignon', 'Pellam & Roe', ['Red', 'Red'], ['Cabernet Sauvignon'], ['USA', 'California', 'Napa Valley', 'Oakville'], [2013, 2017], { Designation: 'Reserve', Vineyard: 'Roe Hill' }),
  named(19, 'Harrowmead Rosé', 'Harrowmead', ['Rosé', 'Rosé'], ['Grenache'], ['France', 'Provence', 'Unknown', 'Unknown'], [2023]),
  named(20, 'Kvelling Amber', 'Kvelling', ['Orange', 'Orange'], ['Rkatsiteli'], ['Georgia', 'Kakheti', 'Unknown', 'Unknown'], [2021]),
  rarity(21, 'Merrowby Azure', 'Blue'),
  rarity(22, 'Merrowby Damson', 'Fruit/Vegetable Wine'),
  rarity(23, 'Tinsmoor Zero', 'Non-alcoholic'),
  rarity(24, 'Yorunami Junmai', 'Sake'),
  rarity(25, 'Fenwright Cask Brandy', 'Spirits'),
  rarity(26, 'Tinsmoor Barley Ale', 'Beer'),
  rarity(27, 'Tinsmoor Dry Cider', 'Cider'),
  rarity(28, 'Saltreef Verjus', 'Other'),
  {
    family: { iMasterFamily: 29, Wine: 'Blankwater', Producer: 'Blankwater', Type: 'Red', Color: 'Red', Varietal: 'Merlot', MasterVarietal: 'Merlot' },
    vintages: [2020],
  },
];

/** Of a bottle, in dollars: one for each family above. */
const VALUES = [95, 100, 46, 24, 42, 38, 82, 88, 17, 28, 12, 14, 9, 30, 60, 6, 8, 10];

const PRODUCERS = [
  'Alverley',
  'Brinmoor',
  'Cassowen',
  'Dellhurst',
  'Eskenfold',
  'Farrowgate',
  'Glimmerton',
  'Hexwater',
  'Inglemark',
  'Jorvane',
  'Kettlewind',
  'Lowenfell',
];
/** With a place that is known for each. Even entries are American: a producer makes all its wines in the USA, or none. */
const GRAPES: [varietal: string, color: string, where: Place][] = [
  ['Cabernet Sauvignon', 'Red', ['USA', 'California', 'Napa Valley', 'Rutherford']],
  ['Pinot Noir', 'Red', ['France', 'Burgundy', 'Côte de Nuits', 'Gevrey-Chambertin']],
  ['Merlot', 'Red', ['USA', 'Washington', 'Columbia Valley', 'Walla Walla Valley']],
  ['Syrah', 'Red', ['France', 'Rhône', 'Northern Rhône', 'Hermitage']],
  ['Zinfandel', 'Red', ['USA', 'California', 'Sonoma County', 'Dry Creek Valley']],
  ['Nebbiolo', 'Red', ['Italy', 'Piedmont', 'Langhe', 'Barolo']],
  ['Chardonnay', 'White', ['USA', 'Oregon', 'Willamette Valley', 'Dundee Hills']],
  ['Tempranillo', 'Red', ['Spain', 'Rioja', 'Unknown', 'Unknown']],
  ['Sauvignon Blanc', 'White', ['USA', 'California', 'Napa Valley', 'Oakville']],
  ['Riesling', 'White', ['France', 'Alsace', 'Unknown', 'Unknown']],
];

/** Its name has HTML entities, like names that were entered long ago. */
export const FAMILY_WITH_ENTITIES = 112;

/** 60 families of three vintages each, which fill the lists. */
const GENERATED: Entry[] = Array.from({ length: 60 }, (_, n) => {
  const producer = pick(PRODUCERS, n);
  const [varietal, color, where] = pick(GRAPES, n);
  const first = 2010 + (n % 9);
  return named(
    101 + n,
    `${producer} ${varietal}`,
    producer,
    [color, color],
    [varietal],
    where,
    [first, first + 1, first + 2],
    {
      ...(n % 10 === 0 && { Vineyard: `${producer} Home Block` }),
      ...(101 + n === FAMILY_WITH_ENTITIES && { Wine: 'Ch&#226;teau d&#8217;Or' }),
    },
  );
});

const HILLSIDES = ['Krähenstein', 'Silberrain', 'Untere Zeil', 'Am Schrofen', 'Hohe Kirchsteig'];
const ESTATES = ['Haldenbrand', 'Morgwies', 'Ulmgrund', 'Rabenlehn', 'Stiegwart', 'Felsmair'];
const TWENTY_YEARS = Array.from({ length: 20 }, (_, index) => 2001 + index);

/** 30 families of 20 vintages each. One member has written notes on all of them. */
const VERTICALS: Entry[] = Array.from({ length: 30 }, (_, n) => {
  const [producer, vineyard] = [pick(ESTATES, n), pick(HILLSIDES, n)];
  const varietal = n % 3 === 0 ? 'Riesling' : 'Grüner Veltliner';
  return named(
    161 + n,
    `${producer} ${varietal} ${vineyard}`,
    producer,
    ['White', 'White'],
    [varietal],
    ['Austria', 'Niederösterreich', 'Unknown', 'Unknown'],
    TWENTY_YEARS,
    { Vineyard: vineyard },
  );
});

const idsOf = (entries: Entry[]) =>
  entries.flatMap(({ family, vintages }) => vintages.map((vintage) => wineId(family.iMasterFamily, vintage)));

/** The generated wines. Most of the starting data refers to them by index. */
export const NUMBERED_WINES = idsOf(GENERATED);
export const VERTICAL_WINES = idsOf(VERTICALS);

/** Id of a review or label photo. */
const partId = (iWine: number, index: number) => iWine * 10 + index;

const REVIEW_TEXTS = [
  'Firm and fresh, with ripe fruit, a cool finish and years ahead of it.',
  'Generous from the first sip. The acidity carries it to the end.',
  'Pure and precise, and the oak stays in the background.',
  'Open and charming, with more depth than it shows at first.',
];

function review(
  iWine: number,
  index: number,
  name: ProPublication,
  overrides: Partial<StoredReview> & { score?: number },
): StoredReview {
  const { score, ...more } = overrides;
  return {
    iProReview: partId(iWine, index),
    ProPublication: name,
    ...(score !== undefined && { Score: score }),
    DisplayScore: score === undefined ? '' : String(score),
    ScoreNumeric: score ?? 0,
    ReviewText: pick(REVIEW_TEXTS, iWine + index),
    fUserEntered: false,
    ...more,
  };
}

const BRACKENFOLD_REVIEWS = [
  review(BRACKENFOLD, 0, 'Brambleby Review', {
    Reviewer: 'Isolde Farrant',
    score: 95,
    SortDate: '2018-03-12T00:00:00',
    ReviewText: 'Graphite, cassis and cedar. Tannins like polished oak; the finish goes on for a full minute.',
  }),
  review(BRACKENFOLD, 1, 'Brambleby Review', { Reviewer: 'Corin Maddock', score: 93, SortDate: '2018-04-02T00:00:00' }),
  review(BRACKENFOLD, 2, 'Brambleby Review', {
    Reviewer: 'Isolde Farrant',
    score: 96,
    SortDate: '2020-03-20T00:00:00',
    ReviewText: 'Better than I remembered: tobacco and violets have joined the fruit.',
  }),
  review(BRACKENFOLD, 3, 'Harrowfen Tastings', {
    Reviewer: 'Tobin Hale',
    score: 94,
    SortDate: '2018-06-01T00:00:00',
    ReviewText: 'Subscribe to see review text.',
  }),
  review(BRACKENFOLD, 4, 'Ossiter and Vale', {
    Reviewer: 'Maud Ossiter',
    score: 92,
    SortDate: '2019-03-05T00:00:00',
    ReviewURL: `${OUTSIDE}/reviews/brackenfold-estate-2015`,
  }),
  review(BRACKENFOLD, 5, 'Kingsmarrow Taster', { ReviewText: 'Tasted from the cask. Promising.' }),
  review(BRACKENFOLD, 6, 'Velloway Guide', {
    Reviewer: 'Ansel Grove',
    score: 91,
    SortDate: '2018-11-15T00:00:00',
    fUserEntered: true,
  }),
];

function reviewsOf(iWine: number, vintage: number, number: number): StoredReview[] {
  if (iWine === BRACKENFOLD) return BRACKENFOLD_REVIEWS;
  if (number % 6 === 0) return [];
  const SortDate = vintage === NON_VINTAGE ? undefined : `${vintage + 3}-03-15T00:00:00`;
  const name = getPublicationName(pick(ProScoreKeys, number)) as ProPublication;
  return [review(iWine, 0, name, { score: 85 + (number % 14), SortDate })];
}

function labelsOf(iWine: number, family: number, Vintage: number): StoredLabel[] {
  const label = { LabelId: partId(iWine, 0), FileName: `label-${family}`, iUploadUser: 102, Vintage };
  if (iWine !== BRACKENFOLD) return [label];
  return [
    { ...label, iUploadUser: 101 },
    { LabelId: partId(iWine, 1), FileName: 'label-11-2', iUploadUser: 102, Vintage: 2014 },
    { LabelId: partId(iWine, 2), FileName: 'label-11-3', iUploadUser: 104, Vintage: NON_VINTAGE },
  ];
}

/** `number` is the wine's index in its list: `NAMED`, `GENERATED` or `VERTICALS`. */
function describeWine({ family, vintages }: Entry, Vintage: number, number: number): Wine {
  const { iMasterFamily } = family;
  const iWine = wineId(iMasterFamily, Vintage);
  const isGenerated = iMasterFamily > 100;
  const isRarity = iMasterFamily > 20 && !isGenerated;
  const hasWindow = isGenerated ? number % 4 !== 0 : iMasterFamily !== 13 && !isRarity;
  const hasLabel = !isGenerated || number % 11 !== 0;
  const communityValue = isGenerated ? 20 + ((7 * number) % 60) : pick(VALUES, iMasterFamily - 11);
  const hasAuctions = [11, 12, 17, 18].includes(iMasterFamily);
  const isReviewed = isGenerated || iMasterFamily < 19;
  const isBlank = iWine === BLANKWATER;
  return {
    iWine,
    iMasterFamily,
    Vintage,
    labels: hasLabel && !isBlank ? labelsOf(iWine, iMasterFamily, Vintage) : [],
    upcCodes: [{ UPCCode: `02${String(iWine).padStart(11, '0')}`, Flagged: false }],
    reviews: isReviewed ? reviewsOf(iWine, Vintage, number) : [],
    window: hasWindow
      ? { BeginConsume: Vintage + 3, EndConsume: iMasterFamily === 17 ? 9999 : Vintage + 13 }
      : undefined,
    publicationWindows: [],
    communityValue: isBlank ? undefined : communityValue,
    auctionValue: hasAuctions ? Math.round(communityValue * 0.9) : undefined,
    offers: `${OUTSIDE}/offers/${iWine}`,
  };
}

const exceptions = (year: number): Record<number, Partial<Wine>> => ({
  [BRACKENFOLD]: {
    upcCodes: [
      { UPCCode: '0200000112015', Flagged: false },
      { UPCCode: '0299999112015', Flagged: true },
    ],
    publicationWindows: [
      { key: 'QL', BeginConsume: 2022, EndConsume: 2038 },
      { key: 'HTAST', BeginConsume: 2024, EndConsume: 2045 },
      { key: 'VG', BeginConsume: 2020, EndConsume: 9999 },
    ],
    auctionWineID: 40417,
  },
  [TIRAVEL]: {
    window: { BeginConsume: year - 1, EndConsume: year + 4 },
    publicationWindows: [{ key: 'QL', BeginConsume: year - 1, EndConsume: year + 2 }],
  },
  122010: { drinkability: 0 },
  192023: { drinkability: 'none', offers: undefined },
  202021: { offers: '' },
});

export function addCatalogue({ families, wines, clock }: Store) {
  const special = exceptions(clock.year());
  for (const entries of [NAMED, GENERATED, VERTICALS]) {
    let number = 0;
    for (const entry of entries) {
      families.put(entry.family);
      for (const vintage of entry.vintages) {
        const wine = describeWine(entry, vintage, number);
        wines.put({ ...wine, ...special[wine.iWine] });
        number += 1;
      }
    }
  }
}
