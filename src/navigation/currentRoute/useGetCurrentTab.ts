import { useSegments } from 'expo-router';

/** The tab in a route's segments, such as "(home)" or "(collection)"; undefined outside the tabs. */
export function getTab(segments: readonly string[]): string | undefined {
  const tabs = segments.indexOf('(tabs)');
  return tabs < 0 ? undefined : segments[tabs + 1];
}

export const useGetCurrentTab = (): string | undefined => getTab(useSegments());
