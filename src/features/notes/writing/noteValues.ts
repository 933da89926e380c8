import type { NotePayload, WineReview } from '@/api/records/note';
import { isMistypedDate } from '@/design-system/dates/typedDay';
import { convertDateToStringWithoutTime, newDateWithoutTime } from '@/localisation/dates';
import { uninternationalizeNumber } from '@/localisation/numbers';
import { parseCalendarDay } from '@/utils/isoDates';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

export const MIN_RATING = 50;
const MAX_RATING = 100;

export type NoteValues = {
  /** Absent while the note has never had a score, null once its score was taken away. */
  rating: number | null | undefined;
  /** What stands in the score box until the member leaves it. */
  typedScore: string | null;
  isFlawed: boolean;
  review: string | undefined;
  allowComments: boolean;
  /** Midnight UTC of the day. */
  tastingDate: Date;
};

/** The score for a position of the slider, whose ends lie one step beyond the scores. */
export const toRating = (position: number | undefined) =>
  position ? Math.min(Math.max(position, MIN_RATING), MAX_RATING) : null;

/** The score for a text in the box. */
export function readScore(text: string) {
  const score = text.trim() ? uninternationalizeNumber(text) : NaN;
  return Number.isNaN(score) ? null : toRating(score || MIN_RATING);
}

export function getStartValues(note: Partial<WineReview> = {}): NoteValues {
  const today = newDateWithoutTime();
  const tasted = parseCalendarDay(note.TastingDate);
  const rating = note.Rating || undefined;
  const isFlawed = Boolean(note.Defective);
  return {
    rating: isFlawed && rating ? null : rating,
    typedScore: null,
    isFlawed,
    review: decodeHtmlEntities(note.TastingNotes) || undefined,
    allowComments: Boolean(note.AllowComments ?? true),
    tastingDate: tasted !== undefined && tasted <= today.getTime() ? new Date(tasted) : today,
  };
}

/** The score counts as soon as the form does, also when the box still has the focus. */
const getRating = ({ rating, typedScore }: NoteValues) => (typedScore === null ? rating : readScore(typedScore));

/** For a form that opens anew, with nobody in its fields. */
export const leaveFields = (values: NoteValues, start: NoteValues): NoteValues => ({
  ...values,
  rating: getRating(values),
  typedScore: null,
  tastingDate: isMistypedDate(values.tastingDate) ? start.tastingDate : values.tastingDate,
});

export const hasContent = (values: NoteValues) => !!values.review || !!getRating(values);

export const toPayload = (values: NoteValues): NotePayload => ({
  rating: getRating(values),
  tastingNotes: values.review ?? null,
  defective: values.isFlawed ? 1 : 0,
  allowComments: values.allowComments ? 1 : 0,
  tastingDate: convertDateToStringWithoutTime(values.tastingDate),
});

/** Whether the member has changed anything that leaving would lose. */
export const isChanged = (from: NoteValues, to: NoteValues) =>
  (getRating(from) ?? null) !== (getRating(to) ?? null) ||
  (from.review ?? '') !== (to.review ?? '') ||
  from.isFlawed !== to.isFlawed ||
  from.allowComments !== to.allowComments ||
  from.tastingDate.getTime() !== to.tastingDate.getTime();
