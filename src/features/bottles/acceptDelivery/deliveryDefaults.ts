import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { isValidDate } from '@/localisation/dates';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';

/** "Multiple" where the notes differ. */
const getDefaultBottleNote = (bottles: readonly CellarBottle[]) => getCommonText(bottles, 'bottleNote');

/** The note of the selected bottles. One that nobody knows is kept, like notes that differ. */
export const getSelectedNote = (iBottles: readonly number[], bottles: readonly CellarBottle[]) =>
  bottles.length < iBottles.length ? MULTIPLE_BOTTLE_DEFAULT_VALUE : getDefaultBottleNote(bottles);

/** The latest of the values that are dates. */
export function getMaxDateFromArray(values: readonly (string | Date | null | undefined)[]): Date | undefined {
  const times = values.flatMap((value) => (value && isValidDate(value) ? new Date(value).getTime() : []));
  return times.length ? new Date(Math.max(...times)) : undefined;
}
