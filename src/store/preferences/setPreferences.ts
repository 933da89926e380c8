import type { ProfilePreferences } from '@/api/records/profile';
import { notesSortByValues, type NotesSortBy } from '@/constants/notes';
import { setNoteSortBy } from '@/store/wines/winesSlice';
import { configuration } from '@/platform/configuration';
import type { AppDispatch } from '@/store/store';

const sortOrders = Object.keys(notesSortByValues) as NotesSortBy[];

type SavedSort = Partial<Pick<ProfilePreferences, 'NoteSortCommunity' | 'NoteSortPersonal'>>;

/** Applies the sort order of notes that the member chose on the website. */
export function setPreferences(dispatch: AppDispatch, saved: SavedSort | undefined) {
  if (!configuration.features.enablePreserveReviewsSortOrder) return;
  // All notes share one sort order: the one for the member's own notes comes last and wins.
  const choices = [
    ['community', saved?.NoteSortCommunity],
    ['my', saved?.NoteSortPersonal],
  ] as const;
  for (const [scope, code] of choices) {
    const value = sortOrders.find((order) => notesSortByValues[order] === code);
    if (value) dispatch(setNoteSortBy({ scope, value }));
  }
}
