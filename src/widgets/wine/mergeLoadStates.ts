import type { WineFetch } from './WinePlaceholder';

type RestOfScreen = { isLoading: boolean; hasFailed: boolean; retry: () => void };

/** Where both the wine at the head of a screen and what stands below it have to come, only one of them says so. */
export const mergeLoadStates = (wine: WineFetch | undefined, { isLoading, hasFailed, retry }: RestOfScreen) => ({
  hasHead: !wine?.hasFetched || !hasFailed,
  /** The head waits for both. */
  isSilent: isLoading && !!wine && !wine.hasFetched,
  retry: () => {
    wine?.retry();
    retry();
  },
});
