import { useEffect } from 'react';

import type { DraftPlace } from './draftsSlice';
import { useKeptDraft } from './useKeptDraft';

/**
 * For forms that close without a question. Keep what is sent, as it is sent: it is found again when the service hasn't
 * taken it, and once only, since whoever closes the form after that has given it up.
 */
export function useRefusedEntry<Entry>(form: DraftPlace['form'], id: DraftPlace['id'], isShown = true) {
  const draft = useKeptDraft<Entry>(form, id);
  useEffect(() => {
    if (isShown) draft.drop();
  }, [draft, isShown]);
  return draft;
}
