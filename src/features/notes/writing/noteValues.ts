import type { NotePayload, WineReview } from '@/api/records/note';
import { isInvalidDate } from '@/design-system/dates/dateInput';
import { convertDateToStringWithoutTime, newDateWithoutTime } from '@/localisation/dates';
import { parseCalendarDay } from '@/utils/isoDates';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

export const MIN_RATING = 50;
const MAX_RATING = 100;

export type NoteValues = {
  /** `undefined` in a new note that never had a score, otherwise `null` for none. */
  rating: number | null | undefined;
  /** The text in the score box while the member edits it, otherwise `null`. */
  typedScore: string | null;
  isFlawed: boolean;
  review: string | null | undefined;
  allowComments: boolean;
  /** Midnight UTC of the day. */
  tastingDate: Date;
};

/** The score for a position of the slider, whose ends are one step beyond the scores. */
export const toRating = (position: number | undefined) =>
  position ? Math.min(Math.max(position, MIN_RATING), MAX_RATING) : null;

/** Ignores what follows the number, such as the plus of "92+". */
export function readScore(text: string) {
  const score = parseInt(text, 10);
  return Number.isNaN(score) ? null : toRating(score || MIN_RATING);
}

export function getStartValues(note: Partial<WineReview> = {}): NoteValues {
  const today = newDateWithoutTime();
  const tasted = parseCalendarDay(note.TastingDate);
  // In an open form, `undefined` wouldn't replace the score or text from before a refetch.
  const none = note.iNote ? null : undefined;
  const rating = note.Rating || none;
  const isFlawed = Boolean(note.Defective);
  // The service may return other whitespace than was saved. Updating the text in an open form would move the caret.
  const review = decodeHtmlEntities(note.TastingNotes)?.replaceAll('\r\n', '\n').trimEnd();
  return {
    rating: isFlawed && rating ? null : rating,
    typedScore: null,
    isFlawed,
    review: review || none,
    allowComments: Boolean(note.AllowComments ?? true),
    tastingDate: tasted !== undefined && tasted <= today.getTime() ? new Date(tasted) : today,
  };
}

/** Includes a typed score while the box still has the focus. A refetched note may bring a score for a flawed wine. */
function getRating({ isFlawed, rating, typedScore }: NoteValues) {
  const score = typedScore === null ? rating : readScore(typedScore);
  return isFlawed && score ? null : score;
}

/** The values as if all fields had lost the focus, for the draft with which the form reopens. */
export const leaveFields = (values: NoteValues, start: NoteValues): NoteValues => ({
  ...values,
  rating: getRating(values),
  typedScore: null,
  tastingDate: isInvalidDate(values.tastingDate) ? start.tastingDate : values.tastingDate,
});

export const hasContent = (values: NoteValues) => !!values.review || !!getRating(values);

export const toPayload = (values: NoteValues): NotePayload => ({
  rating: getRating(values),
  tastingNotes: values.review ?? null,
  defective: values.isFlawed ? 1 : 0,
  allowComments: values.allowComments ? 1 : 0,
  tastingDate: convertDateToStringWithoutTime(values.tastingDate),
});

/** Whether there are unsaved changes. */
export const isChanged = (from: NoteValues, to: NoteValues) =>
  (getRating(from) ?? null) !== (getRating(to) ?? null) ||
  (from.review ?? '') !== (to.review ?? '') ||
  from.isFlawed !== to.isFlawed ||
  from.allowComments !== to.allowComments ||
  from.tastingDate.getTime() !== to.tastingDate.getTime();
