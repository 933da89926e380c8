import { useEffect, useRef, useState } from 'react';

import { runAfterEvent } from '../opening/runAfterEvent';
import { useGetIsFocused } from './useGetIsFocused';
import { useRunWhileFocused } from './useRunWhileFocused';

/**
 * Gives a function for what follows a request: it runs the step at once, or when the member comes back to this screen. On
 * a screen that was closed meanwhile it never runs. What the member has to hear all the same is a second function, which
 * runs at once when they are elsewhere.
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
      // The return is a step of its own in the browser's history: a screen that opened with it would take its place.
      if (hasReturned) runAfterEvent(step.run);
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
