import { NO_LABEL_MATCH } from '@/constants/search';

import { familyOf, findWine, fold } from '../responses/wineIdentity';
import { addDays } from '../store/clock';
import type { Capture } from '../store/records';
import type { Store } from '../store/store';
import { NUMBERED_WINES, TIRAVEL } from './catalogue';
import { HOLLIS } from './members';

/** Texts and wine families that the service recognizes on the next photos, in turn. */
export const LABEL_RESULTS: { text?: string; families: number[] }[] = [
  { text: 'Brackenfold Estate 2015', families: [11] },
  { text: 'Maison Tiravel 1001', families: [13, 11] },
  { text: 'Old Moss Cellars 2011', families: [] },
  { families: [] },
];

const CAPTURES = 63;
const WITHOUT_VINTAGE = 3;
const UNKNOWN_WINE = 'Old Moss Cellars';

/** The images are generated from this name. */
const photoOf = (design: number, words: string) => `bottle-${design}-${fold(words).replace(/[^a-z]+/g, '-')}`;

function describeCapture(store: Store, c: number): Pick<Capture, 'photo' | 'SelectedResult' | 'iWine'> {
  const iWine = c === WITHOUT_VINTAGE ? TIRAVEL : NUMBERED_WINES[c];
  if (c % 3 === 0 && iWine !== undefined) {
    const wine = findWine(store, iWine);
    const { Wine, iMasterFamily } = familyOf(store, wine);
    return { iWine, photo: photoOf(iMasterFamily, Wine), SelectedResult: `${Wine} ${wine.Vintage}` };
  }
  if (c % 3 === 2) return { photo: `bottle-${c}`, SelectedResult: NO_LABEL_MATCH };
  return { photo: photoOf(c, UNKNOWN_WINE), SelectedResult: `${UNKNOWN_WINE} ${c % 2 === 0 ? 1001 : 2011}` };
}

/** In turn: matched to a wine, text only, nothing read. */
export function addCaptures(store: Store) {
  const { captures, clock } = store;
  for (let c = 0; c < CAPTURES; c++) {
    const UploadDate = `${addDays(clock.today(), -1 - c)}T18:30:00Z`;
    captures.put({ iCapture: captures.nextKey(), iUser: HOLLIS, UploadDate, ...describeCapture(store, c) });
  }
}
