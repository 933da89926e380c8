import { z } from 'zod';

import { findMember } from '../responses/members';
import { byText, commentRecord, findNote, matchesQuery, noteWithWine, type FoundNotes } from '../responses/notes';
import { hasAccess } from '../responses/relations';
import { newComment, notifyMember } from '../changes/sendMessage';
import { id, page, paging, wineParams, type Resource } from '../http/api';
import { notFound, orNotFound, HttpError } from '../http/httpErrors';

const noteParams = wineParams.extend({ iNote: id });

export const comments: Resource = (api, { store }) => {
  api.post(
    '/wines/:iWine/notes/:iNote/comment',
    {
      schema: {
        params: noteParams,
        body: z.strictObject({ comment: z.string().min(1, 'Write a comment first.'), helpful: z.literal(0) }),
      },
    },
    async ({ viewer: { iUser }, params: { iWine, iNote }, body }) => {
      const note = findNote(store, iNote);
      if (note.iWine !== iWine) throw notFound('The wine has no such note.');
      const author = findMember(store, note.iUser);
      if (!note.AllowComments || !hasAccess(store, author, 'AcceptComments', iUser)) {
        throw new HttpError(400, {
          error: 'not_accepting_comments',
          error_description: 'The user is not currently accepting comments on this tasting note.',
        });
      }
      const readers = new Set([note.iUser, ...store.comments.where('iNote', iNote).map((one) => one.iUser)]);
      const comment = store.comments.put({
        iComment: store.comments.nextKey(),
        iNote,
        iUser,
        Comment: body.comment,
        PostedDate: store.clock.pacificNow(),
      });
      for (const reader of readers) notifyMember(store, reader, iUser, newComment(store, comment, reader));
      return { data: { comment: { iComment: comment.iComment } } };
    },
  );

  api.delete(
    '/wines/:iWine/notes/:iNote/comment/:iComment',
    { schema: { params: noteParams.extend({ iComment: id }) } },
    async ({ viewer, params: { iWine, iNote, iComment } }) => {
      const comment = orNotFound(store.comments.get(iComment), 'There is no such comment.');
      if (comment.iNote !== iNote || findNote(store, iNote).iWine !== iWine) {
        throw notFound('The note has no such comment.');
      }
      if (comment.iUser !== viewer.iUser) throw new HttpError(403, { error: 'forbidden' });
      store.comments.remove(iComment);
      return {};
    },
  );

  /** Counts and pages comments, not notes. Notes contain only those of their comments that are on the page. */
  api.get(
    '/search/notes/comments',
    { schema: { querystring: z.object({ ...paging, iCommentUser: id, q: z.string().default('') }) } },
    async ({ viewer, query }): Promise<FoundNotes> => {
      const found = store.comments
        .where('iUser', findMember(store, query.iCommentUser).iUser)
        .filter(({ Comment, iNote }) => matchesQuery(store, query.q, findNote(store, iNote).iWine, Comment))
        .sort((one, other) => byText(other.PostedDate, one.PostedDate) || other.iComment - one.iComment);
      const shown = page(found, query);
      const notes = [...new Set(shown.map(({ iNote }) => iNote))].map((iNote) => findNote(store, iNote));
      return {
        Results: notes.map((note) => ({
          ...noteWithWine(viewer, note),
          Comment: shown.filter(({ iNote }) => iNote === note.iNote).map((comment) => commentRecord(viewer, comment)),
        })),
        Summary: { Rows: found.length },
      };
    },
  );
};
