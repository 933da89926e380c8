import { useState, type ReactNode } from 'react';

import type { Bottle } from '@/store/collection/model/bottles/bottle';

import { BottlesPlaceholder, type RenderWine } from './BottlesPlaceholder';
import { useBottlesByIds } from './useBottlesByIds';

type WhenBottlesLoadedProps = {
  wineId: number;
  bottleIds: number[];
  isIncluded?: (bottle: Bottle) => boolean;
  /** Renders the wine as the loaded screen does. Defaults to `WineOfForm`. */
  renderWine?: RenderWine;
  children: (bottles: readonly Bottle[]) => ReactNode;
};

/**
 * Renders the screen once its bottles have loaded. Keeps passing these records, so that the screen stays open if the
 * bottles are deleted.
 */
export function WhenBottlesLoaded({
  wineId,
  bottleIds,
  isIncluded = () => true,
  renderWine,
  children,
}: WhenBottlesLoadedProps) {
  const { bottles: stored, ...loading } = useBottlesByIds({ wineId, bottleIds });
  const bottles = stored.filter(isIncluded);
  const [opened, setOpened] = useState<readonly Bottle[]>();
  if (!opened && bottles.length && !loading.isLoading && !loading.hasFailed) setOpened(bottles);
  return opened ? children(opened) : <BottlesPlaceholder {...loading} renderWine={renderWine} wineId={wineId} />;
}
