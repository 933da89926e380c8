import { convertDateToStringWithoutTime } from '@/localisation/dates';

import type { FormDate } from './bottleFormValues';

/** The day as "yyyy-MM-dd"; nothing for no date, and where the bottles differ. */
export const toDayText = (date: FormDate): string | undefined =>
  (date instanceof Date && convertDateToStringWithoutTime(date)) || undefined;
