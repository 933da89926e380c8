import { addComment } from '@/api/comments';
import type { ReviewComment } from '@/api/records/comment';
import type { WineReview } from '@/api/records/note';
import { selectMyProfile } from '@/store/members/usersSlice';
import { formatUTCtoLA } from '@/localisation/pacificTime';
import { createAppThunk } from '@/store/createAppThunk';

type NewComment = { wineId: number; note: WineReview; comment: string };

export const addCommentThunk = createAppThunk(
  'comments/addCommentThunk',
  async ({ wineId, note, comment }: NewComment, { getState }): Promise<ReviewComment> => {
    const iComment = (await addComment(wineId, note.iNote, comment))?.data?.comment?.iComment;
    if (!iComment) throw new Error('');
    const { iUser = 0, Name, ProfilePhotoUrl } = selectMyProfile(getState());
    return {
      iComment,
      iNote: note.iNote,
      iWine: wineId,
      iUser,
      Name,
      ProfilePhotoUrl: ProfilePhotoUrl ?? undefined,
      Comment: comment,
      PostedDate: formatUTCtoLA(new Date()),
    };
  },
  { changes: 'notes' },
);
