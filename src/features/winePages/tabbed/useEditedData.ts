import { useRef } from 'react';

import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useAnswer } from '@/store/useAnswer';

/**
 * What a card shows and another screen edits: loaded at first, and once more when the member comes back from there. A
 * failed load leaves what is known. `load` must stay the same function.
 */
export function useEditedData<Data>(load: () => Promise<Data>) {
  const { answer: data, isLoading: loading, hasFailed, retry: reload } = useAnswer(load);
  const hasOpenedEditor = useRef(false);

  useRunOnReturnToScreen(() => {
    if (hasOpenedEditor.current) reload();
    hasOpenedEditor.current = false;
  });

  return {
    data,
    loading,
    hasFailed: hasFailed && data === undefined,
    reload,
    setHasOpenedEditor: (hasOpened: boolean) => {
      hasOpenedEditor.current = hasOpened;
    },
  };
}
