import { useState, type ReactNode } from 'react';

import type { Bottle } from '@/store/collection/model/bottles/bottle';

import { BottlesPlaceholder, type RenderWine } from './BottlesPlaceholder';
import { useBottlesByIds } from './useBottlesByIds';

type WhenBottlesLoadedProps = {
  wineId: number;
  bottleIds: number[];
  /** Leaves bottles out that the screen isn't about. */
  isWanted?: (bottle: Bottle) => boolean;
  /** As the screen itself draws it, unless that is the usual way of forms. */
  renderWine?: RenderWine;
  children: (bottles: readonly Bottle[]) => ReactNode;
};

/** For screens that start with the records of their bottles. They stay open when the bottles are deleted. */
export function WhenBottlesLoaded({
  wineId,
  bottleIds,
  isWanted = () => true,
  renderWine,
  children,
}: WhenBottlesLoadedProps) {
  const { bottles: held, ...loading } = useBottlesByIds({ wineId, bottleIds });
  const bottles = held.filter(isWanted);
  const [opened, setOpened] = useState<readonly Bottle[]>();
  if (!opened && bottles.length && !loading.isLoading && !loading.hasFailed) setOpened(bottles);
  return opened ? children(opened) : <BottlesPlaceholder {...loading} renderWine={renderWine} wineId={wineId} />;
}
