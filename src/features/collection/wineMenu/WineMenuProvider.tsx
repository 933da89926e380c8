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
  /** State of the bottles to relocate; `undefined` for all. */
  bottleState?: BottleState;
  hasInCellarBottles: boolean;
  hasPendingBottles: boolean;
};

export const WineMenuContext = createContext<(wine: WineOfMenu) => void>(() => undefined);

/** One menu for all cards of a list, so that its hooks don't run for each card. */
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
