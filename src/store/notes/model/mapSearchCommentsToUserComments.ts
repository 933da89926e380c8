import type { NoteSearchResponse } from '@/api/records/note';

import { readComments, readNotes } from './readNotes';
import type { UserComment } from './userComment';

/** The photo in a row is that of the note's author. */
export const mapSearchCommentsToUserComments = (answer: Partial<NoteSearchResponse>): UserComment[] =>
  readNotes(answer.Results).flatMap((note) =>
    readComments(Array.isArray(note.Comment) ? note.Comment : []).map((comment) => ({
      ...comment,
      Appellation: note.Appellation,
      Color: note.Color,
      Comments: note.Comments,
      Country: note.Country,
      iWine: note.iWine,
      LabelImages: note.LabelImages,
      ProfilePhotoUrl: note.ProfilePhotoUrl,
      Rating: note.Rating,
      Region: note.Region,
      SubRegion: note.SubRegion,
      TastingDate: note.TastingDate,
      TastingNotes: note.TastingNotes,
      Varietal: note.Varietal,
      Vintage: note.Vintage,
      Wine: note.Wine,
      iNote: note.iNote,
      Votes: note.Votes,
      TastingNoteAuthor: note.Name,
      TastingNoteUserId: note.iUser,
    })),
  );
