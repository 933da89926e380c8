import { useMemo } from 'react';

import { useAppSelector } from '@/store/store';
import { selectAllNotesOfWine, selectMyNotesOfWine, selectNotesStatusOfWine } from '@/store/wines/notesOfWine';
import { selectNotesScope, selectSortNotesBy } from '@/store/wines/winesSlice';

import { useMyId } from '../useMyId';

const NO_NOTES: never[] = [];

/** The notes of the chosen scope, and how far they have come. */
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
    // While the notes are fetched in another order, none show: after a failure the former ones are back.
    notes: isLoading && !isInOrder ? NO_NOTES : notes,
    myId,
    isLoading,
    hasFailed,
    /** The listed notes are older than the choice of their order, or than the opening of the screen. */
    isOutdated: hasFailed && (scope === 'my' || !isInOrder),
  };
}
