import { useEffect, useRef, useState } from 'react';

import { useIsScreenInFront } from './useIsScreenInFront';

/**
 * Gives a function for what follows a request: it runs the step at once, or when the member comes back to this screen. On
 * a screen that was closed meanwhile it never runs. What the member has to hear all the same is a second function, which
 * runs at once when they are elsewhere.
 */
export function useOnceInFront() {
  const isInFront = useIsScreenInFront();
  const [step, setStep] = useState<{ run: () => void }>();

  const lastStep = useRef(step);
  const isSeen = useRef(false);

  useEffect(() => {
    isSeen.current = isInFront;
    return () => {
      isSeen.current = false;
    };
  }, [isInFront]);

  useEffect(() => {
    if (!step || !isInFront || step === lastStep.current) return;
    lastStep.current = step;
    step.run();
  }, [isInFront, step]);

  return (run: () => void, runElsewhere?: () => void) => {
    setStep({ run });
    if (!isSeen.current) runElsewhere?.();
  };
}
