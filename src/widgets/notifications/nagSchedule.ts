import type { PushNotificationSettings } from '@/store/preferences/preferencesState';
import { millisPerDay } from '@/utils/isoDates';

/** Days until the banner returns after each of the first four dismissals. It doesn't after the fifth. */
const DAYS_OF_REST = [7, 30, 90, 180];

export function shouldNagNow(settings?: Pick<PushNotificationSettings, 'dismissCount' | 'lastNagMillis'>): boolean {
  if (!settings?.dismissCount) return true;
  const days = DAYS_OF_REST[settings.dismissCount - 1];
  if (days === undefined) return false;
  return settings.lastNagMillis === undefined || Date.now() - settings.lastNagMillis >= days * millisPerDay;
}
