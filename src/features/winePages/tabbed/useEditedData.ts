import { useEffect, useRef, useState } from 'react';

import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { describeFailure } from '@/utils/describeFailure';

/**
 * What a card shows and another screen edits: loaded at first, and once more when the member comes back from there. A
 * failed load leaves what is known. `load` must stay the same function.
 */
export function useEditedData<Data>(load: () => Promise<Data>) {
  const [data, setData] = useState<Data>();
  /** An answer of an earlier round may lack what was edited since. */
  const [round, setRound] = useState(1);
  const [endedRound, setEndedRound] = useState(0);
  const hasOpenedEditor = useRef(false);

  useEffect(() => {
    let isCurrent = true;
    const run = async () => {
      try {
        const answer = await load();
        if (isCurrent) setData(answer);
      } catch (failure) {
        console.warn('Card not loaded', describeFailure(failure));
      }
      if (isCurrent) setEndedRound(round);
    };
    void run();
    return () => {
      isCurrent = false;
    };
  }, [load, round]);

  const reload = () => setRound((last) => last + 1);
  useRunOnReturnToScreen(() => {
    if (hasOpenedEditor.current) reload();
    hasOpenedEditor.current = false;
  });

  const loading = endedRound !== round;
  return {
    data,
    loading,
    hasFailed: !loading && data === undefined,
    reload,
    setHasOpenedEditor: (hasOpened: boolean) => {
      hasOpenedEditor.current = hasOpened;
    },
  };
}
