import { useCallback, useEffect, useRef, useState } from 'react';

import type { NoteWithThread } from '@/api/records/note';
import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { fetchWineReviewThunk } from '@/store/notes/noteThunks';
import { selectIsReviewDeleted, selectReviewById } from '@/store/notes/reviewsSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

const NOT_FOUND = 404;

/** A note with its comments. Fetched when the screen opens, and again if other screens evict it from the store. */
export function useCommentedNote(noteId: number) {
  const dispatch = useAppDispatch();
  const isFocused = useIsScreenFocused();
  const note = useAppSelector((state) => selectReviewById(state, noteId));
  const isDeleted = useAppSelector((state) => selectIsReviewDeleted(state, noteId));
  const [status, setStatus] = useState<'loading' | 'succeeded' | 'failed' | 'notFound'>('loading');
  const [hasLoaded, setHasLoaded] = useState(false);
  /** The few fields of the wine in the response. */
  const [wine, setWine] = useState<NoteWithThread['Wine']>();

  const load = useCallback(async () => {
    setStatus('loading');
    const outcome = await dispatch(fetchWineReviewThunk({ noteId }));
    if (fetchWineReviewThunk.fulfilled.match(outcome)) {
      setStatus('succeeded');
      setHasLoaded(true);
      setWine(outcome.payload.Wine);
    } else setStatus(outcome.error.status === NOT_FOUND ? 'notFound' : 'failed');
  }, [dispatch, noteId]);

  const hasOpened = useRef(false);
  const isMissed = !note && isFocused;
  useEffect(() => {
    if (isDeleted || (hasOpened.current && !isMissed)) return;
    hasOpened.current = true;
    void load();
  }, [isDeleted, isMissed, load]);

  return { note, status: isDeleted ? 'notFound' : status, hasLoaded, wine, load };
}
