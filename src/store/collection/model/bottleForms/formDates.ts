import { convertDateToStringWithoutTime } from '@/localisation/dates';

import type { FormDate } from './bottleFormValues';

/** Formats a day as "yyyy-MM-dd". Undefined without a date, or if the bottles differ. */
export const toDayText = (date: FormDate): string | undefined =>
  (date instanceof Date && convertDateToStringWithoutTime(date)) || undefined;
