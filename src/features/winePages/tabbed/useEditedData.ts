import { useRef } from 'react';

import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useFetch } from '@/store/useFetch';

/**
 * What a card shows and another screen edits: loaded at first, and once more when the member comes back from there. A
 * failed load leaves what is known. `load` must stay the same function.
 */
export function useEditedData<Data>(load: () => Promise<Data>) {
  const { data, isLoading: loading, hasFailed, retry: reload } = useFetch(load);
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
