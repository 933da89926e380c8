import type { NoteSearchResponse } from '@/api/records/note';

import { mapSearchCommentsToUserComments } from './mapSearchCommentsToUserComments';

it('lays the note over its comments, but leaves them their author', () => {
  const note = { iNote: 1, iUser: 7, Name: 'Author', Wine: 'Nine', Votes: 3 };
  const comments = [
    { iComment: 5, iUser: 8, Name: 'Reader', Comment: 'Yes' },
    { iComment: 6, iUser: 8, Name: 'Reader', Comment: 'No' },
  ];
  const odd = [null, { iNote: 2, Comment: {} }, { iNote: 3, Comment: [null, { Comment: 'No id' }] }];
  const answer = { Results: [{ ...note, Comment: comments }, note, ...odd] } as unknown as NoteSearchResponse;
  const shared = {
    iUser: 8,
    Name: 'Reader',
    Wine: 'Nine',
    Votes: 3,
    TastingNoteAuthor: 'Author',
    TastingNoteUserId: 7,
  };
  expect(mapSearchCommentsToUserComments(answer)).toMatchObject([
    { ...shared, Comment: 'Yes' },
    { ...shared, Comment: 'No' },
  ]);
  expect(mapSearchCommentsToUserComments({})).toEqual([]);
});
