import { createSessionGuard } from '@/api/client/apiClient';
import { addComment, deleteComment, fetchUserComments, type UserCommentsQuery } from '@/api/comments';
import type { WineReview } from '@/api/records/note';
import { getTastingNote } from '@/api/tastingNotes';
import { formatUTCtoLA } from '@/localisation/pacificTime';
import { createAppThunk } from '@/store/createAppThunk';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { isSameText } from '@/utils/texts/isSameText';

import { getCommentedNote, type UserComment } from './model/userComment';
import { postOnce } from './postOnce';

type NewComment = {
  wineId: number;
  note: WineReview;
  comment: string;
  /** Identifies the form across retries, so that a lost response doesn't lead to a second comment. */
  formId?: string;
};

async function postComment({ wineId, note, comment }: NewComment) {
  const iComment = await addComment(wineId, note.iNote, comment);
  if (!iComment) throw new Error('');
  return iComment;
}

async function loadThread({ note }: NewComment) {
  try {
    return (await getTastingNote(note.iNote)).Comments;
  } catch {
    // No message: this request's own error would mean nothing to the member, who is told that posting failed.
    throw new Error('');
  }
}

/** Rejects with a message only when the note's author takes no comments from this member. */
export const addCommentThunk = createAppThunk(
  'comments/addCommentThunk',
  async (newComment: NewComment, { dispatch, getState }): Promise<UserComment> => {
    const { wineId, note, comment, formId } = newComment;
    // The profile may not have loaded yet: the comment would seem to be another member's.
    if (!getState().users.myProfile.iUser) await dispatch(fetchMyProfileThunk());
    const { iUser = 0, Name, ProfilePhotoUrl } = getState().users.myProfile;
    let thread: number[] | undefined;
    const remove = async (id: number) => {
      await deleteComment(wineId, note.iNote, id);
      thread = thread?.filter((one) => one !== id);
    };
    const iComment = await postOnce({
      formId,
      content: comment,
      existingIds: getState().comments.ids,
      post: () => postComment(newComment),
      load: async () => {
        const comments = await loadThread(newComment);
        thread = comments.map((one) => one.iComment);
        return comments.filter((one) => one.iUser === iUser);
      },
      getId: (one) => one.iComment,
      isSame: (text, one) => isSameText(one.Comment, text),
      // The service can't edit comments: deletes this one and posts another.
      correct: async (id) => {
        const checkSession = createSessionGuard();
        await remove(id);
        checkSession();
        return postComment(newComment);
      },
      remove,
    });
    const { Comments } = getState().reviews.reviews.entities[note.iNote] ?? note;
    const photo = ProfilePhotoUrl ?? undefined;
    return {
      ...getCommentedNote(note),
      Comments: thread ? new Set([...thread, iComment]).size : (Comments || 0) + 1,
      Wine: note.Wine ?? '',
      LabelImages: note.LabelImages ?? [],
      TastingNoteAuthor: note.Name ?? '',
      iComment,
      iWine: wineId,
      iUser,
      Name,
      ProfilePhotoUrl: photo,
      ProfilePhotoThumbnailUrl: photo,
      Comment: comment,
      PostedDate: formatUTCtoLA(new Date()),
    };
  },
  { changes: ['notes'] },
);

export const deleteMyCommentThunk = createAppThunk(
  'reviews/deleteMyComment',
  async ({ wineId, noteId, commentId }: { wineId: number; noteId: number; commentId: number }) => {
    await deleteComment(wineId, noteId, commentId);
    return { commentId };
  },
  { changes: ['notes'] },
);

export const fetchUserCommentsThunk = createAppThunk(
  'comments/fetchUserComments',
  (query: UserCommentsQuery, { signal }) => fetchUserComments(query, { signal }),
  { reads: ['notes'] },
);
