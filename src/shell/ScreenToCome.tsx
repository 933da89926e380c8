import { useEffect, useState } from 'react';

import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';

/** Most files are there by then: a spinner would only flash. */
const PATIENCE_MS = 300;

/** Stands where a browser still waits for the file of a screen. */
export function ScreenToCome() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isLate && <LoadingOnTop />;
}
