import { getDeviceTimeZone, getExpoLocale } from '@/platform/locale';

import { dateFormatter, memoizeByLocale } from './formatters';

// The platform's default calendar and time zone, cached for each locale of the device.
const systemDefaults = memoizeByLocale(() => new Intl.DateTimeFormat().resolvedOptions());

const getSystemDefaults = (): Partial<Intl.ResolvedDateTimeFormatOptions> => {
  try {
    return systemDefaults(getExpoLocale() ?? '', {});
  } catch {
    return {};
  }
};

export const getSystemCalendar = (): string | undefined => getSystemDefaults().calendar;

/** The device's time zone if the platform can format in it, else "UTC". */
export function getValidTimeZone(): string {
  const timeZone = getDeviceTimeZone();
  if (!timeZone || !getSystemDefaults().timeZone) return 'UTC';
  try {
    dateFormatter('en-US', { timeZone });
    return timeZone;
  } catch {
    return 'UTC';
  }
}
