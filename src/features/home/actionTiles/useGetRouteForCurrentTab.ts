import { useCallback } from 'react';

import { useGetCurrentTab } from '@/navigation/currentRoute/useGetCurrentTab';

/** For routes that each tab has: the one that opens on top of what the member sees. */
export function useGetRouteForCurrentTab() {
  const tab = useGetCurrentTab();
  const getRouteForCurrentTab = useCallback((route: string) => `${tab}/${route}`, [tab]);
  return { getRouteForCurrentTab };
}
