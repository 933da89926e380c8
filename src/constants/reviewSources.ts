export const ProPublications = {
  'Brambleby Review': 'BR',
  'Quennick Letter': 'QL',
  'Harrowfen Tastings': 'HT',
  'Dunmarrow Wine Post': 'DWP',
  'Ossiter and Vale': 'OV',
  'Tarnholt Notes': 'TN',
  'Velloway Guide': 'VG',
  'Wrenshaw Almanac': 'WA',
  'Maristow Panel': 'MP',
  'Kestrelby Cellar Book': 'KCB',
  'Lindorne Report': 'LR',
  'Perrivale Quarterly': 'PQ',
  'Abbotsmere Journal': 'AJ',
  'Bellwick Bulletin': 'BB',
  'Crosswold Critic': 'CC',
  'Dovermoor Digest': 'DD',
  'Elmsgarth Tables': 'ET',
  'Fallowgate Press': 'FP',
  'Greywater Scores': 'GS',
  'Hollinside Wine': 'HW',
  'Ivelstone Index': 'II',
  'Juniper Hythe': 'JH',
  'Kingsmarrow Taster': 'KT',
  'Loxdale Listings': 'LL',
  'Merriscombe Mail': 'MM',
  'Northolme Nose': 'NN',
  'Oldacre Observer': 'OO',
  'Pennilow Palate': 'PP',
  'Quarrington Quill': 'QQ',
  'Rushmere Ratings': 'RR',
  'Silverlode Sips': 'SS',
  'Thistleford Times': 'TT',
  'Underhay Uncorked': 'UU',
  'Vannerby Vintner': 'VV',
  'Westmarch Windows': 'WW',
} as const;
export type ProPublication = keyof typeof ProPublications;

/** Old key to current key. Bottle rows and score summaries still use the old ones. */
export const ProAbbreviationUpdates = { HTAST: 'HT', OSV: 'OV', CWC: 'CC', JHYTH: 'JH' } as const;

/** Publications with drinking windows: a bottle row has a field `{key}Begin` and a field `{key}End` for each. */
export const ProPublicationKeys = [
  'BR',
  'QL',
  'HTAST',
  'DWP',
  'OSV',
  'TN',
  'VG',
  'WA',
  'MP',
  'KCB',
  'LR',
  'PQ',
] as const;
export type ProPublicationKey = (typeof ProPublicationKeys)[number];

/** Publications with scores: a bottle row has a field named by each key. */
export const ProScoreKeys = [
  ...ProPublicationKeys,
  'AJ',
  'BB',
  'CWC',
  'DD',
  'ET',
  'FP',
  'GS',
  'HW',
  'II',
  'JHYTH',
  'KT',
  'LL',
  'MM',
  'NN',
  'OO',
  'PP',
  'QQ',
  'RR',
  'SS',
  'TT',
  'UU',
  'VV',
] as const;
export type ProScoreKey = (typeof ProScoreKeys)[number];

const currentKeys: Partial<Record<string, string>> = ProAbbreviationUpdates;
const namesByKey = new Map<string, string>(Object.entries(ProPublications).map(([name, key]) => [key, name]));

export const getDisplayKey = (key: string): string => currentKeys[key] ?? key;

export const getPublicationName = (key: string): string => namesByKey.get(getDisplayKey(key)) ?? key;
