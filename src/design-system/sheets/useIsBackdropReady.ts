import { useEffect, useState } from 'react';

/** A press within this time was still meant for what opened the sheet or dialog. */
const SECOND_PRESS_MS = 400;

/** For the backdrop of a sheet or dialog: the second of two quick presses must not close what the first one opened. */
export function useIsBackdropReady() {
  const [isBackdropReady, setIsBackdropReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsBackdropReady(true), SECOND_PRESS_MS);
    return () => clearTimeout(timer);
  }, []);
  return isBackdropReady;
}
