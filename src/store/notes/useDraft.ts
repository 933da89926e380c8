import { useMemo, useState } from 'react';
import { useStore } from 'react-redux';

import type { RootState } from '@/store/store';

import { dropDraft, keepDraft, selectDraft, type DraftPlace } from './draftsSlice';

/**
 * What the member had written in this form when it went away without their doing, and the ways to keep and to drop it.
 * Keep each change as it is made: by the time the form goes away, somebody else may have signed in.
 *
 * @public
 */
export function useDraft<Draft>(form: DraftPlace['form'], id: number) {
  const { dispatch, getState } = useStore<RootState>();
  // Each form finds only what it has kept itself.
  const [found] = useState(() => selectDraft(getState(), { form, id }) as Draft | undefined);
  return useMemo(
    () => ({
      found,
      keep: (draft: Draft) => void dispatch(keepDraft({ form, id, draft })),
      drop: () => void dispatch(dropDraft({ form, id })),
    }),
    [dispatch, form, found, id],
  );
}
