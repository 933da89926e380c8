import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { isConsumedBottle } from '@/constants/bottles';
import { useIsScreenInFront } from '@/navigation/currentRoute/useIsScreenInFront';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { selectBottlesByIds } from '@/store/collection/bottlesSlice';
import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

type DrunkBottles = { wineId: number; iBottles: readonly number[] };

/**
 * The bottles just drunk. Whoever drank them from the collection has only their ids: the records are loaded here. The
 * screen closes when there are none, as after an "Undo".
 */
export function useConsumedBottles({ wineId, iBottles }: DrunkBottles) {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const isInFront = useIsScreenInFront();
  const held = useAppSelector((state) => selectBottlesByIds(state, iBottles));
  const bottles = held.filter(isConsumedBottle);
  const hasAsked = useRef(false);
  const [isLoaded, setIsLoaded] = useState(false);

  const hasNone = bottles.length === 0;
  const isIncomplete = hasNone || held.length < iBottles.length;

  useEffect(() => {
    if (!isIncomplete || hasAsked.current) return;
    hasAsked.current = true;
    dispatch(fetchMyBottlesByWineThunk(wineId))
      .unwrap()
      .catch((failure: unknown) => console.warn('Error fetching bottles:', describeFailure(failure)))
      .finally(() => setIsLoaded(true));
  }, [dispatch, isIncomplete, wineId]);

  const isOver = hasNone && isLoaded && isInFront;
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (isOver) leave();
  }, [isOver]);

  return bottles;
}
