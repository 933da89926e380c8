import { createContext, useEffect, type ReactNode } from 'react';

import { selectScopedBottles } from '@/store/collection/cellarSelectors';
import { prepareBottles } from '@/store/collection/model/cellarBottles/listedBottles';
import { useAppSelector } from '@/store/store';

/** Whether `useFilteredBottles` has anything to give. What works it out comes with the screens that ask for it. */
export const HasBottlesContext = createContext(false);

/** Gets the current scope's bottles ready for `useFilteredBottles`, long before a screen asks for them. */
export function FilteredBottlesProvider({ children }: { children: ReactNode }) {
  const scopeBottles = useAppSelector(selectScopedBottles);
  useEffect(() => prepareBottles(scopeBottles), [scopeBottles]);
  return <HasBottlesContext value>{children}</HasBottlesContext>;
}
