import { useSegments } from 'expo-router';

/** The tab of a route's segments: "(home)", "(collection)" and so on; nothing outside the tabs. */
export function getTab(segments: readonly string[]): string | undefined {
  const tabs = segments.indexOf('(tabs)');
  return tabs < 0 ? undefined : segments[tabs + 1];
}

export const useGetCurrentTab = (): string | undefined => getTab(useSegments());
