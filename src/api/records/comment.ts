/** A comment on a tasting note. */
export type ReviewComment = {
  iComment: number;
  iUser: number;
  iNote: number;
  iWine: number;
  /** The commenter's member name. */
  Name: string;
  ProfilePhotoUrl?: string | null;
  Comment: string;
  /** "YYYY-MM-DDTHH:mm:ss", the wall clock of America/Los_Angeles. */
  PostedDate: string;
};
