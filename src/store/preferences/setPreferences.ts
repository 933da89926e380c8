import type { ProfilePreferences } from '@/api/records/profile';
import { notesSortByValues, type NotesSortBy } from '@/constants/notes';
import { setNoteSortBy } from '@/store/wines/winesSlice';
import { configuration } from '@/platform/configuration';
import type { AppDispatch } from '@/store/store';

const sortOrders = Object.keys(notesSortByValues) as NotesSortBy[];

type SavedSort = Partial<Pick<ProfilePreferences, 'NoteSortCommunity' | 'NoteSortPersonal'>>;

/** Takes over the order of notes that the member chose on the website. */
export function setPreferences(dispatch: AppDispatch, saved: SavedSort | undefined) {
  if (!configuration.features.enablePreserveReviewsSortOrder) return;
  // There is one order for all notes: the member's own comes last and stands.
  const choices = [
    ['community', saved?.NoteSortCommunity],
    ['my', saved?.NoteSortPersonal],
  ] as const;
  for (const [scope, code] of choices) {
    const value = sortOrders.find((order) => notesSortByValues[order] === code);
    if (value) dispatch(setNoteSortBy({ scope, value }));
  }
}
