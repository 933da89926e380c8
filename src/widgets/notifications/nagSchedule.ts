import type { PushNotificationSettings } from '@/store/preferences/preferencesState';
import { millisPerDay } from '@/utils/isoDates';

/** How many days the question rests after the member has put it off once, twice and so on. Then it is never asked again. */
const DAYS_OF_REST = [7, 30, 90, 180];

/** Whether it is time to ask the member to turn notifications on. */
export function shouldNagNow(settings?: Pick<PushNotificationSettings, 'dismissCount' | 'lastNagMillis'>): boolean {
  if (!settings?.dismissCount) return true;
  const days = DAYS_OF_REST[settings.dismissCount - 1];
  if (days === undefined) return false;
  return settings.lastNagMillis === undefined || Date.now() - settings.lastNagMillis >= days * millisPerDay;
}
