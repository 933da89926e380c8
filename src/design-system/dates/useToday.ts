import { useEffect, useState } from 'react';

import { newDateWithoutTime } from '@/localisation/dates';
import { watchForeground } from '@/platform/appState';

const MINUTE_MS = 60_000;

const readToday = () => newDateWithoutTime().getTime();

/**
 * Midnight UTC of the current day, in milliseconds, for forms that stay open overnight. Polls: neither a computer that
 * slept nor a screen that stayed on triggers `onReturn`, and a timer set for midnight doesn't count the sleep.
 */
export function useToday() {
  const [today, setToday] = useState(readToday);
  useEffect(() => {
    const update = () => setToday(readToday());
    const stopWatching = watchForeground({ onReturn: update });
    const timer = setInterval(update, MINUTE_MS);
    return () => {
      stopWatching();
      clearInterval(timer);
    };
  }, []);
  return today;
}
