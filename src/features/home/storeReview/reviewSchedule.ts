import { keyValueStore } from '@/platform/storage/keyValueStore';
import { parseJson } from '@/utils/parsing/parseJson';
import { byKey, flag, required, number, record, type Infer } from '@/utils/parsing/schema';
import { millisPerDay } from '@/utils/isoDates';

const KEY = 'storeReview';
/** Days from the first check on this device until each question. */
const DAYS = ['4', '34', '94', '184', '364'] as const;

/** `viewed` once the member has been asked. */
const interval = record({ time: required(number), viewed: required(flag) });
type Interval = Infer<typeof interval>;
type Schedule = Record<(typeof DAYS)[number], Interval>;

const schedule = byKey(interval);

const createInterval = (days: number): Interval => ({ time: Date.now() + days * millisPerDay, viewed: false });

const createSchedule = () => Object.fromEntries(DAYS.map((days) => [days, createInterval(Number(days))])) as Schedule;

/** One question covers all intervals that have passed. */
function getShowModalAndUpdateIntervals<Intervals extends Record<string, Interval>>(
  intervals: Intervals,
  now = Date.now(),
) {
  const isDue = ({ time, viewed }: Interval) => time < now && !viewed;
  const updatedIntervals = Object.fromEntries(
    Object.entries(intervals).map(([name, interval]) => [
      name,
      isDue(interval) ? { ...interval, viewed: true } : interval,
    ]),
  ) as Intervals;
  return { updatedIntervals, shouldShowModal: Object.values(intervals).some(isDue) };
}

function parse(text = ''): Schedule | undefined {
  const stored = schedule(parseJson(text));
  return stored && DAYS.every((days) => stored[days]) ? (stored as Schedule) : undefined;
}

const write = (changed: Schedule) => keyValueStore.write([[KEY, JSON.stringify(changed)]]);

/**
 * Returns whether to ask the member now, and saves that the question was asked. The first call only creates the
 * schedule.
 */
export async function claimReviewPrompt(): Promise<boolean> {
  const rows = await keyValueStore.read(KEY);
  const stored = parse(rows.find(([key]) => key === KEY)?.[1]);
  if (!stored) {
    await write(createSchedule());
    return false;
  }
  const { updatedIntervals, shouldShowModal } = getShowModalAndUpdateIntervals(stored);
  if (shouldShowModal) await write(updatedIntervals);
  return shouldShowModal;
}
