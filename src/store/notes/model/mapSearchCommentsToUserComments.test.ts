import { mapSearchCommentsToUserComments } from './mapSearchCommentsToUserComments';

it('copies fields of the note into its comments, except for the author', () => {
  const note = { iNote: 1, iUser: 7, Name: 'Author', Wine: 'Nine', Votes: 3 };
  const comment = { iUser: 8, iNote: 1, iWine: 5, Name: 'Reader', PostedDate: '2024-05-01T10:00:00' };
  const comments = [
    { ...comment, iComment: 5, Comment: 'Yes' },
    { ...comment, iComment: 6, Comment: 'No' },
  ];
  const shared = {
    iUser: 8,
    Name: 'Reader',
    Wine: 'Nine',
    Votes: 3,
    TastingNoteAuthor: 'Author',
    TastingNoteUserId: 7,
  };
  expect(mapSearchCommentsToUserComments([{ ...note, Comment: comments }, note])).toMatchObject([
    { ...shared, Comment: 'Yes' },
    { ...shared, Comment: 'No' },
  ]);
});
