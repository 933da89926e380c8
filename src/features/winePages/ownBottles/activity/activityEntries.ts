import type { WineReview } from '@/api/records/note';
import { internationalizeNumber } from '@/localisation/numbers';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { integer, number, record, rows, text, type Reader } from '@/utils/parsing/schema';
import { compareLaterDayFirst } from '@/utils/isoDates';

export type ActivityEntry = WineReview | Bottle;

/** For a list in a URL: reads only the fields that the cards show. */
export const readEntries = rows(
  record({
    TastingDate: text,
    TastingNotes: text,
    Rating: number,
    ConsumptionDate: text,
    ConsumptionNote: text,
    ConsumptionRevenue: number,
    ConsumptionRevenueCurrency: text,
    iConsumptionType: integer,
  }),
) as Reader<ActivityEntry[]>;

export const isConsumption = (entry: ActivityEntry): entry is Bottle => 'ConsumptionDate' in entry;

export const getEntryDate = (entry: ActivityEntry) =>
  isConsumption(entry) ? entry.ConsumptionDate : entry.TastingDate;

function getAverageRating(notes: readonly WineReview[]) {
  const ratings = notes.flatMap(({ Rating }) => Rating || []);
  if (!ratings.length) return 0;
  const sum = ratings.reduce((total, rating) => total + rating, 0);
  // Multiplies before it divides: 10 times a quotient could end up just below a half.
  return internationalizeNumber(Math.round((sum * 10) / ratings.length) / 10, 1);
}

export const summarizeActivity = (notes: readonly WineReview[], consumed: readonly Bottle[]) => ({
  activity: [...notes, ...consumed].sort((a, b) => compareLaterDayFirst(getEntryDate(a), getEntryDate(b))),
  reviewCount: notes.length,
  consumptionNoteCount: consumed.filter(({ ConsumptionNote }) => ConsumptionNote).length,
  /** With one decimal; 0 when there is no score. */
  averageRating: getAverageRating(notes),
});
