import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { parseCalendarDay } from '@/utils/isoDates';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

const getDefaultBottleNote = (bottles: readonly CellarBottle[]) =>
  decodeHtmlEntities(getCommonText(bottles, 'bottleNote'));

/** "Multiple", which keeps each bottle's note, if the notes differ or the collection lacks one of the bottles. */
export const getSelectedNote = (iBottles: readonly number[], bottles: readonly CellarBottle[]) =>
  bottles.length < iBottles.length ? MULTIPLE_BOTTLE_DEFAULT_VALUE : getDefaultBottleNote(bottles);

/** Ignores texts that aren't dates. */
export function getMaxDateFromArray(texts: readonly (string | undefined)[]): Date | undefined {
  const days = texts.flatMap((text) => parseCalendarDay(text) ?? []);
  return days.length ? new Date(Math.max(...days)) : undefined;
}
