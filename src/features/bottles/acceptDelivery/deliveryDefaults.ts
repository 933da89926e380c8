import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { parseCalendarDay } from '@/utils/isoDates';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

/** "Multiple" where the notes differ. */
const getDefaultBottleNote = (bottles: readonly CellarBottle[]) =>
  decodeHtmlEntities(getCommonText(bottles, 'bottleNote'));

/** The note of the selected bottles. One that nobody knows is kept, like notes that differ. */
export const getSelectedNote = (iBottles: readonly number[], bottles: readonly CellarBottle[]) =>
  bottles.length < iBottles.length ? MULTIPLE_BOTTLE_DEFAULT_VALUE : getDefaultBottleNote(bottles);

/** Of those texts that are dates. */
export function getMaxDateFromArray(texts: readonly (string | undefined)[]): Date | undefined {
  const days = texts.flatMap((text) => parseCalendarDay(text) ?? []);
  return days.length ? new Date(Math.max(...days)) : undefined;
}
