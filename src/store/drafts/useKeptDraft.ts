import { useMemo, useState } from 'react';
import { useStore } from 'react-redux';

import { generateUUID } from '@/platform/uuid';
import type { RootState } from '@/store/store';

import { dropDraft, keepDraft, selectDraft, type DraftPlace } from './draftsSlice';

/** What whoever sends a draft needs of it. */
export type DraftToSend = Pick<ReturnType<typeof useKeptDraft>, 'textId' | 'place' | 'drop'>;

type Kept<Draft> = { textId: string; content: Draft };

/**
 * What the member had written in this form when it went away without their doing, and the ways to keep and to drop it.
 * Keep each change as it is made: by the time the form goes away, somebody else may have signed in.
 */
export function useKeptDraft<Draft>(form: DraftPlace['form'], id: DraftPlace['id']) {
  const { dispatch, getState } = useStore<RootState>();
  // Each form finds only what it has kept itself.
  const [kept] = useState(() => selectDraft(getState(), { form, id }) as Kept<Draft> | undefined);
  const [textId] = useState(() => kept?.textId ?? generateUUID());
  return useMemo(() => {
    const place = { form, id };
    return {
      found: kept?.content,
      /** Names the text, also when it is found again. */
      textId,
      place: `${form} ${id}`,
      keep: (content: Draft) => void dispatch(keepDraft({ ...place, draft: { textId, content } })),
      /** Also long after the form has closed: another text that was begun there since stays. */
      drop() {
        const held = selectDraft(getState(), place) as Kept<Draft> | undefined;
        if (held?.textId === textId) dispatch(dropDraft(place));
      },
    };
  }, [dispatch, form, getState, id, kept, textId]);
}
