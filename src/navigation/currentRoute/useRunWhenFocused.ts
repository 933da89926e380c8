import { useEffect, useRef, useState } from 'react';

import { useGetIsFocused } from './useGetIsFocused';
import { useRunWhileFocused } from './useRunWhileFocused';

/**
 * Returns a function to call after a request: it runs a callback immediately, or when this screen is focused again, but
 * never if the screen was closed. A second callback, for what the member must know in any case, runs immediately if
 * this screen is covered or closed.
 */
export function useRunWhenFocused() {
  const runWhileFocused = useRunWhileFocused();
  const getIsFocused = useGetIsFocused();
  const [step, setStep] = useState<{ run: () => void }>();

  const lastStep = useRef(step);
  const isOpen = useRef(false);

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  useEffect(() => {
    let hasReturned = false;
    const stop = runWhileFocused(() => {
      if (!step || step === lastStep.current) return;
      lastStep.current = step;
      // In browsers, a screen opened during the same event would replace this one in the history.
      if (hasReturned) setTimeout(step.run);
      else step.run();
    });
    hasReturned = true;
    return stop;
  }, [step, runWhileFocused]);

  return (run: () => void, runElsewhere?: () => void) => {
    setStep({ run });
    if (!isOpen.current || !getIsFocused()) runElsewhere?.();
  };
}
