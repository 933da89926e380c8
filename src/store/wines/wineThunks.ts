import type { WineReview } from '@/api/records/note';
import { getWineNotes } from '@/api/tastingNotes';
import { fetchWine, getWinesVintages, likeDislikeWine, removeWineLike } from '@/api/wines';
import { FETCH_LIMIT } from '@/constants/search';
import { getWineImages } from '@/platform/imageUrls';
import { createAppThunk } from '@/store/createAppThunk';
import { selectMyProfile } from '@/store/members/usersSlice';

export const fetchWineByIdThunk = createAppThunk('wines/fetchWineByIdThunk', (iWine: number) => fetchWine(iWine), {
  reads: ['bottles', 'notes', 'likes', 'wines'],
});

export const fetchVintagesThunk = createAppThunk('wines/fetchVintagesThunk', async (iWine: number) => {
  const data = (await getWinesVintages(iWine))
    .map((vintage) => ({ ...vintage, ...getWineImages(vintage.ImageFileName) }))
    .sort((a, b) => b.Vintage - a.Vintage);
  return { iWine, data };
});

export const fetchMyNotesThunk = createAppThunk(
  'wines/fetchMyNotesThunk',
  async ({ iWine }: { iWine: number }, { getState }) => {
    const { sortBy } = getState().wines.filters.notes;
    const { rows } = await getWineNotes({ iWine, sortBy, my: true });
    const { Name } = selectMyProfile(getState());
    return { iWine, data: rows.map((note): WineReview => ({ ...note, Name, iWine })) };
  },
  { reads: ['notes'] },
);

type NotesPage = {
  iWine: number;
  limit?: number;
  offset?: number;
  /** The page replaces the list; otherwise it is added. */
  shouldRewriteData?: boolean;
};

export const fetchAllNotesThunk = createAppThunk(
  'wines/fetchAllNotesThunk',
  async ({ iWine, limit = FETCH_LIMIT, offset, shouldRewriteData }: NotesPage, { getState }) => {
    const { sortBy } = getState().wines.filters.notes;
    const { rows, count } = await getWineNotes({ iWine, limit, offset, sortBy });
    return {
      iWine,
      data: rows.map((note) => ({ ...note, iWine })),
      shouldRewriteData,
      sortBy,
      /** `count` includes malformed rows: without them, a full page would seem to be the last one. */
      isShort: count < limit,
    };
  },
  { reads: ['notes'] },
);

export const likeDislikeWineThunk = createAppThunk(
  'wines/likeDislikeWineThunk',
  ({ wineId, likeIt }: { wineId: number; likeIt: 0 | 1 }) => likeDislikeWine(wineId, { likeIt }),
  { changes: ['likes'] },
);

export const removeWineLikeThunk = createAppThunk(
  'wines/removeWineLike',
  async (iWine: number) => {
    await removeWineLike(iWine);
    return iWine;
  },
  { changes: ['likes'] },
);
