import { useEffect, useEffectEvent } from 'react';

import { isConsumedBottle } from '@/constants/bottles';
import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { selectBottlesByIds } from '@/store/collection/bottlesSlice';
import { useAppSelector } from '@/store/store';
import { useLoadBottles } from '@/widgets/bottles/useLoadBottles';

type ConsumedBottles = { wineId: number; iBottles: readonly number[] };

/**
 * The bottles just drunk. Loads missing records, because the collection only passes ids. Closes the screen if there are
 * none, as after an "Undo".
 */
export function useConsumedBottles({ wineId, iBottles }: ConsumedBottles) {
  const goBack = useGoBack();
  const isFocused = useIsScreenFocused();
  const stored = useAppSelector((state) => selectBottlesByIds(state, iBottles));
  const bottles = stored.filter(isConsumedBottle);
  const hasNone = bottles.length === 0;
  const { isLoading, hasFailed, retry } = useLoadBottles(wineId, hasNone || stored.length < iBottles.length);

  const isDone = hasNone && !isLoading && !hasFailed && isFocused;
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (isDone) leave();
  }, [isDone]);

  return { bottles, hasFailed, retry };
}
