import { createContext, type ReactNode } from 'react';

import { CATEGORIES } from '@/constants/analytics';
import type { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import type { SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { useAppSelector } from '@/store/store';
import { selectScope } from '@/store/collection/cellarSelectors';

import { getWineActionOptions } from './getWineActionOptions';
import { useWineActions } from './useWineActions';

export type WineOfMenu = {
  wineId: number;
  /** Relocating takes only the wine's bottles in this state; without it, all of them. */
  bottleState?: BottleState;
  hasInCellarBottles: boolean;
  hasPendingBottles: boolean;
};

export const WineMenuContext = createContext<(wine: WineOfMenu) => void>(() => undefined);

/** The one menu of all cards of a list. What it needs would otherwise be made for each of them. */
export function WineMenuProvider({ children }: { children: ReactNode }) {
  const scope = useAppSelector(selectScope);
  const getMenuItems = useWineActions();
  const { open } = useSelectSheet((wine: WineOfMenu): SelectSheetRequest => ({
    type: 'ActionMenu',
    options: getMenuItems(wine, getWineActionOptions({ scope, ...wine })),
    analyticsMeta: {
      screen_name: ROUTES.CELLAR_SCOPE,
      category: CATEGORIES.MY_WINES,
      component_name: 'WineCardActionMenu',
      label: 'press more icon on wine card',
    },
  }));
  return <WineMenuContext value={open}>{children}</WineMenuContext>;
}
