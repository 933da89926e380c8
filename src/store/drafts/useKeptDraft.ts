import { useMemo, useState } from 'react';
import { useStore } from 'react-redux';

import { generateUUID } from '@/platform/uuid';
import type { RootState } from '@/store/store';

import { dropDraft, keepDraft, selectDraft, type DraftPlace } from './draftsSlice';

export type DraftToSend = Pick<ReturnType<typeof useKeptDraft>, 'textId' | 'place' | 'drop'>;

type Kept<Draft> = { textId: string; content: Draft };

/**
 * Restores the input of a form that closed unexpectedly, such as when the session ended. Call `keep` on each change: by
 * the time the form unmounts, another member may have signed in.
 */
export function useKeptDraft<Draft>(
  form: DraftPlace['form'],
  id: DraftPlace['id'],
  /** Whether the draft was saved although its response was lost. If so, it isn't restored. */
  isSaved?: (draft: Kept<Draft>, state: RootState) => boolean,
) {
  const { dispatch, getState } = useStore<RootState>();
  const [kept] = useState(() => {
    // The cast is safe: each form finds only its own drafts.
    const held = selectDraft(getState(), { form, id }) as Kept<Draft> | undefined;
    return held && isSaved?.(held, getState()) ? undefined : held;
  });
  const [textId] = useState(() => kept?.textId ?? generateUUID());
  return useMemo(() => {
    const place = { form, id };
    return {
      found: kept?.content,
      /** Identifies the text, also after it is restored. */
      textId,
      place: `${form} ${id}`,
      keep: (content: Draft) => void dispatch(keepDraft({ ...place, draft: { textId, content } })),
      /** Can run long after the form has closed: doesn't drop a newer text of the same form. */
      drop() {
        const held = selectDraft(getState(), place) as Kept<Draft> | undefined;
        if (held?.textId === textId) dispatch(dropDraft(place));
      },
    };
  }, [dispatch, form, getState, id, kept, textId]);
}
