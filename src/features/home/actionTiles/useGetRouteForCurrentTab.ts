import { useCallback } from 'react';

import { useGetCurrentTab } from '@/navigation/currentRoute/useGetCurrentTab';

/** Prefixes a route that exists in every tab with the current tab, so that it opens there. */
export function useGetRouteForCurrentTab() {
  const tab = useGetCurrentTab();
  const getRouteForCurrentTab = useCallback((route: string) => `${tab}/${route}`, [tab]);
  return { getRouteForCurrentTab };
}
