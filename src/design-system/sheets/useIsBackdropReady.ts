import { useEffect, useState } from 'react';

/** Within it a press is still meant for what has opened the sheet. */
const SECOND_PRESS_MS = 300;

/** For the ground behind a sheet: the second of two quick presses must not close what the first has opened. */
export function useIsBackdropReady() {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), SECOND_PRESS_MS);
    return () => clearTimeout(timer);
  }, []);
  return isOver;
}
