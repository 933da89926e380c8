import { useEffect, useRef, useState } from 'react';

import { nextTurn } from '../opening/nextTurn';
import { useReadIsInFront } from './useReadIsInFront';
import { useWhileInFront } from './useWhileInFront';

/**
 * Gives a function for what follows a request: it runs the step at once, or when the member comes back to this screen. On
 * a screen that was closed meanwhile it never runs. What the member has to hear all the same is a second function, which
 * runs at once when they are elsewhere.
 */
export function useOnceInFront() {
  const whileInFront = useWhileInFront();
  const readIsInFront = useReadIsInFront();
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
    const stop = whileInFront(() => {
      if (!step || step === lastStep.current) return;
      lastStep.current = step;
      // The return is a step of its own in the browser's history: a screen that opened with it would take its place.
      if (hasReturned) nextTurn(step.run);
      else step.run();
    });
    hasReturned = true;
    return stop;
  }, [step, whileInFront]);

  return (run: () => void, runElsewhere?: () => void) => {
    setStep({ run });
    if (!isOpen.current || !readIsInFront()) runElsewhere?.();
  };
}
