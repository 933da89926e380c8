import { convertDateToStringWithoutTime, newDateWithoutTime } from '@/localisation/dates';
import { IS_DEV_API } from '@/platform/isDevApi';
import { millisPerDay, parseCalendarDay } from '@/utils/isoDates';

/** Date range as "yyyy-MM-dd". The end is exclusive. */
export type FeedWindow = { beginDate: string; endDate: string };

/** The development host has no older notes. */
const DEV_NOTES_SINCE = Date.UTC(2024, 11, 8);

const DEFAULT_FOLLOWING_FEED_DAYS_INTERVAL = IS_DEV_API ? 14 : 3;

/** The fewer members are followed, the more days it takes to fill a screen. */
export function getFollowingFeedDaysInterval(followed: number): number {
  const factor = followed < 10 ? 4 : followed < 25 ? 3 : followed < 50 ? 2 : 1;
  return DEFAULT_FOLLOWING_FEED_DAYS_INTERVAL * factor;
}

/** For notes on the wines in the cellar: the fewer wines, the more days. */
export function getForYouFeedDaysInterval(wines: number): number {
  if (IS_DEV_API) return Math.round((Date.now() - DEV_NOTES_SINCE) / millisPerDay);
  if (wines > 500) return 3;
  return wines > 100 ? 10 : 30;
}

const endAt = (end: number, days: number): FeedWindow => ({
  beginDate: convertDateToStringWithoutTime(new Date(end - days * millisPerDay)),
  endDate: convertDateToStringWithoutTime(new Date(end)),
});

/** Up to and including today, by the device's calendar. */
export const getFirstWindow = (days: number) => endAt(newDateWithoutTime().getTime() + millisPerDay, days);

export const getWindowBefore = ({ beginDate }: FeedWindow, days: number) =>
  endAt(parseCalendarDay(beginDate) ?? 0, days);
