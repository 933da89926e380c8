import { useMemo } from 'react';

import { useAppSelector } from '@/store/store';
import { selectAllNotesOfWine, selectMyNotesOfWine, selectNotesStatusOfWine } from '@/store/wines/notesOfWine';
import { selectNotesScope, selectSortNotesBy } from '@/store/wines/winesSlice';

import { useMyId } from '../useMyId';

const NO_NOTES: never[] = [];

export function useListedNotes(iWine: number) {
  const myId = useMyId(iWine);
  const scope = useAppSelector(selectNotesScope);
  const mine = useAppSelector((state) => selectMyNotesOfWine(state, iWine));
  const all = useAppSelector((state) => selectAllNotesOfWine(state, iWine));
  const myStatus = useAppSelector((state) => selectNotesStatusOfWine(state, iWine, 'myNotes'));
  const allStatus = useAppSelector((state) => selectNotesStatusOfWine(state, iWine, 'allNotes'));
  const isInOrder = useAppSelector((state) => state.wines.orderOfNotes === selectSortNotesBy(state));

  const notes = useMemo(() => {
    if (scope === 'my') return mine;
    return scope === 'community' ? all.filter(({ iUser }) => iUser !== myId) : all;
  }, [all, mine, myId, scope]);

  const isLoading = [myStatus, allStatus].some((status) => status === 'loading' || status === 'idle');
  const hasFailed = !isLoading && (scope === 'my' ? myStatus : allStatus) === 'failed';
  return {
    // Hides the notes while they are refetched in another order. If that fails, they reappear.
    notes: isLoading && !isInOrder ? NO_NOTES : notes,
    myId,
    isLoading,
    hasFailed,
    /** The refresh failed: the notes are still in the previous order, or from before the screen opened. */
    isOutdated: hasFailed && (scope === 'my' || !isInOrder),
  };
}
