import type { NotePayload } from '@/api/records/note';
import { addNote, deleteNote, editNote, updateTastingNoteVote } from '@/api/tastingNotes';
import { selectMyProfile } from '@/store/members/usersSlice';
import { createAppThunk } from '@/store/createAppThunk';

import { inputToReviewType } from './model/inputToReviewType';

export const addReviewThunk = createAppThunk(
  'reviews/addReview',
  async ({ wineId, payload }: { wineId: number; payload: NotePayload }, { getState }) => {
    const { iUser, Name, ProfilePhotoUrl } = selectMyProfile(getState());
    const noteId = (await addNote(wineId, payload))?.data?.note?.iNote;
    if (!noteId || !iUser) return undefined;
    return inputToReviewType({
      ...payload,
      wineId,
      noteId,
      userId: iUser,
      name: Name,
      profilePhotoUrl: ProfilePhotoUrl,
    });
  },
  { changes: 'notes' },
);

export const editMyReviewThunk = createAppThunk(
  'reviews/editMyReview',
  async ({ wineId, noteId, payload }: { wineId: number; noteId: number; payload: NotePayload }, { getState }) => {
    const { iUser = 0, Name, ProfilePhotoUrl } = selectMyProfile(getState());
    const held = getState().reviews.reviews.entities[noteId];
    await editNote(wineId, noteId, payload);
    return inputToReviewType({
      ...payload,
      wineId,
      noteId,
      userId: iUser,
      name: Name,
      profilePhotoUrl: ProfilePhotoUrl,
      comments: held?.Comments,
      votes: held?.Votes,
    });
  },
  { changes: 'notes' },
);

export const deleteMyReviewThunk = createAppThunk(
  'reviews/deleteMyReview',
  async ({ wineId, noteId }: { wineId: number; noteId: number }) => {
    await deleteNote(wineId, noteId);
    return { noteId };
  },
  { changes: 'notes' },
);

export const updateWineReviewVoteThunk = createAppThunk(
  'reviews/updateWineReviewVote',
  async ({ iWine, iNote, Helpful }: { iWine: number; iNote: number; Helpful: 0 | 1 }) => {
    await updateTastingNoteVote(iWine, iNote, Helpful);
    return { iNote, Helpful };
  },
  { changes: 'notes' },
);
