import { useMemo, useState } from 'react';
import { useStore } from 'react-redux';

import { generateUUID } from '@/platform/uuid';
import type { RootState } from '@/store/store';

import { discardDraft, saveDraft, selectDraft, type DraftTarget } from './draftsSlice';

export type DraftToSend = Pick<ReturnType<typeof useSavedDraft>, 'textId' | 'keepId' | 'discard'>;

type SavedDraft<Draft> = { textId: string; content?: Draft };

/**
 * Restores the input of a form that closed unexpectedly, such as when the session ended. Call `save` on each change: by
 * the time the form unmounts, another member may have signed in.
 */
export function useSavedDraft<Draft>(
  form: DraftTarget['form'],
  id: DraftTarget['id'],
  /** Whether the draft was saved although its response was lost. If so, it isn't restored. */
  isSaved?: (content: Draft, textId: string, state: RootState) => boolean,
) {
  const { dispatch, getState } = useStore<RootState>();
  const [saved] = useState(() => {
    // The cast is safe: each form finds only its own drafts.
    const stored = selectDraft(getState(), { form, id }) as SavedDraft<Draft> | undefined;
    return stored?.content && isSaved?.(stored.content, stored.textId, getState()) ? undefined : stored;
  });
  const [textId] = useState(() => saved?.textId ?? generateUUID());
  return useMemo(() => {
    const target = { form, id };
    return {
      restored: saved?.content,
      /** Identifies the text, also after it is restored. */
      textId,
      save: (content: Draft) => void dispatch(saveDraft({ ...target, draft: { textId, content } })),
      /**
       * For forms that create something, before they are sent: keeps the `textId` even without changes, so that a retry
       * is recognized as such after the member has left and reopened the form.
       */
      keepId() {
        if (!selectDraft(getState(), target)) dispatch(saveDraft({ ...target, draft: { textId } }));
      },
      /** Can run long after the form has closed: doesn't discard a newer text of the same form. */
      discard() {
        const stored = selectDraft(getState(), target) as SavedDraft<Draft> | undefined;
        if (stored?.textId === textId) dispatch(discardDraft(target));
      },
    };
  }, [dispatch, form, getState, id, saved, textId]);
}
