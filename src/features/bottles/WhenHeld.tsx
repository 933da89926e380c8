import { useState, type ReactNode } from 'react';

import type { Bottle } from '@/store/collection/model/bottles/bottle';

import { BottlesToCome, type RenderWine } from './BottlesToCome';
import { useHeldBottles } from './useHeldBottles';

type WhenHeldProps = {
  wineId: number;
  bottleIds: number[];
  /** Leaves bottles out that the screen isn't about. */
  isWanted?: (bottle: Bottle) => boolean;
  /** As the screen itself draws it, unless that is the usual way of forms. */
  renderWine?: RenderWine;
  children: (bottles: readonly Bottle[]) => ReactNode;
};

/** For screens that start with the records of their bottles. They stay open when the bottles are deleted. */
export function WhenHeld({ wineId, bottleIds, isWanted = () => true, renderWine, children }: WhenHeldProps) {
  const { bottles: held, ...loading } = useHeldBottles({ wineId, bottleIds });
  const bottles = held.filter(isWanted);
  const [opened, setOpened] = useState<readonly Bottle[]>();
  if (!opened && bottles.length && !loading.isLoading && !loading.hasFailed) setOpened(bottles);
  return opened ? children(opened) : <BottlesToCome {...loading} renderWine={renderWine} wineId={wineId} />;
}
