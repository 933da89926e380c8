import { useRef } from 'react';

import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useFetch } from '@/store/useFetch';

/**
 * Data that a card shows and another screen edits. Fetched on mount, and again when the member returns from the editor.
 * Keeps the data if a refetch fails. `load` must be stable.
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
